// What the tables say, in all three languages. `{0}` stands for an amount or a name in quotes. Commas separate the
// privileges of a VIP level, so their English does without.

export type Words = readonly [zh: string, zhTw: string, en: string];

/**
 * Each row holds one text as simplified Chinese, traditional Chinese and English, in the order
 * that `Words` fixes. The type checks that there are three strings, but not that they use the same
 * placeholders, so a change to one language has to be carried over to the other two by hand.
 * Numbers belong to the values and not to their place in the sentence: with 3 as `{0}` and a name
 * as `{1}`, the row for catches at the table puts the name first in Chinese and the 3 first in
 * English. Traditional texts may use other words, not just other characters, as 儲值 for 充值.
 */
export const WORDS: readonly Words[] = [
  ['{0}', '{0}', '{0}'],

  // items
  [
    '捕鱼必备的货币，炮台倍数越高，每炮消耗的金币越多',
    '捕魚必備的貨幣，砲台倍數越高，每砲消耗的金幣越多',
    'Pays for your shots. Bigger cannons cost more to fire.',
  ],
  [
    '稀有货币，可解锁炮台、购买技能和兑换礼品',
    '稀有貨幣，可解鎖砲台、購買技能和兌換禮品',
    'Rare and precious. Unlock cannons, buy skills and rewards.',
  ],
  [
    '捕获福卡鱼或抽奖获得，可在礼品商城兑换礼品',
    '捕獲福卡魚或抽獎獲得，可在禮品商城兌換禮品',
    'Won from Ticket Fish and draws. Spend them in the Reward Shop.',
  ],
  [
    '对黄金鱼使用，命中后可获得约{0}金币',
    '對黃金魚使用，命中後可獲得約{0}金幣',
    'Fire it at a golden fish. A hit is worth about {0} Gold.',
  ],
  ['炸翻一大片鱼群，可获得约{0}金币', '炸翻一大片魚群，可獲得約{0}金幣', 'Blows up a whole shoal for about {0} Gold'],
  [
    '冻住海里所有的鱼，大鱼再也跑不掉',
    '凍住海裡所有的魚，大魚再也跑不掉',
    "Freezes every fish in the sea, so the big ones can't get away",
  ],
  [
    '炮台持续攻击指定的鱼，还会提升捕获率',
    '砲台持續攻擊指定的魚，還會提升捕獲率',
    'Keeps firing at the fish you choose, with a better catch rate',
  ],
  ['炮台疯狂连射，大幅度提升捕获率', '砲台瘋狂連射，大幅度提升捕獲率', 'Fires like mad, with a much better catch rate'],
  ['召唤一条黄金鱼', '召喚一條黃金魚', 'Summons a golden fish'],
  [
    '在海怪深渊召唤食人鱼BOSS，捕获后可获得大量弹头',
    '在海怪深淵召喚食人魚BOSS，捕獲後可獲得大量彈頭',
    'Summons the Piranha Boss in the Monster Abyss. Catch it for lots of warheads!',
  ],
  [
    '在原始冰川捕鱼获得，可在积分商店兑换弹头',
    '在原始冰川捕魚獲得，可在積分商店兌換彈頭',
    'Won in the Ancient Glacier. Trade them for warheads in the Points Shop.',
  ],
  [
    '锻造炮台的材料，捕获黄金鱼有几率获得',
    '鍛造砲台的材料，捕獲黃金魚有機率獲得',
    'Used to forge your cannon. Golden fish may drop it.',
  ],
  [
    '分解晶石获得，锻造时使用可将成功率提升至{0}%',
    '分解晶石獲得，鍛造時使用可將成功率提升至{0}%',
    'Made from crystals. Raises your forging success rate to {0}%.',
  ],
  [
    '夺宝奇兵专用能量，可与弹头相互兑换',
    '奪寶奇兵專用能量，可與彈頭相互兌換',
    'Ammo for the Treasure Hunt. Trade warheads for it, or trade it back.',
  ],
  [
    '锻造副炮台的材料，放入越多成功率越高',
    '鍛造副砲台的材料，放入越多成功率越高',
    'Used to forge your second cannon. The more you add, the better your odds.',
  ],
  [
    '点击使用并输入手机号，即可兑换{0}元话费',
    '點擊使用並輸入手機號碼，即可兌換{0}元電話費',
    'Tap Use and enter a phone number to get ¥{0} of credit',
  ],
  [
    '{0}天内每日可领取贵族奖励，自动开炮不限时',
    '{0}天內每日可領取貴族獎勵，自動開砲不限時',
    'A VIP reward every day for {0} days, and unlimited auto-fire',
  ],
  ['活动货币，暂不启用', '活動貨幣，暫不啟用', 'For events. Not in use yet.'],
  ['时光龙穴', '時光龍穴', 'From the Dragon Cave of Time'],
  [
    '{0}元话费卡，点击使用并输入手机号即可，{1}-{2}个工作日到账',
    '{0}元電話費卡，點擊使用並輸入手機號碼即可，{1}-{2}個工作天到帳',
    '¥{0} of phone credit. Tap Use and enter a number. Takes {1}-{2} working days.',
  ],
  ['限时特惠礼包', '限時特惠禮包', 'A limited-time offer'],
  ['您的等级不够，暂时无法领取', '您的等級不夠，暫時無法領取', 'Your level is too low to claim this yet'],
  ['可点击使用', '可點擊使用', 'Tap to use it'],
  [
    '好友送来的红包，打开可获得福卡',
    '好友送來的紅包，打開可獲得福卡',
    'A gift from a friend, with Fish Tickets inside',
  ],
  ['智能手表', '智慧手錶', 'Smart Watch'],
  ['运动手表', '運動手錶', 'Sports Watch'],
  ['潜水手表', '潛水手錶', 'Diving Watch'],
  ['智能手机', '智慧型手機', 'Smartphone'],
  ['折叠手机', '摺疊手機', 'Folding Phone'],
  ['笔记本电脑', '筆記型電腦', 'Laptop'],
  ['豆浆机', '豆漿機', 'Soy Milk Maker'],
  ['电饭煲', '電鍋', 'Rice Cooker'],
  ['照相机', '照相機', 'Camera'],
  ['吹风机', '吹風機', 'Hair Dryer'],
  ['加湿器', '加濕器', 'Humidifier'],

  // cannon skins
  ['新手炮', '新手砲', 'Starter'],
  ['碧波炮', '碧波砲', 'Blue Wave'],
  ['樱花炮', '櫻花砲', 'Cherry Blossom'],
  ['翡翠炮', '翡翠砲', 'Jade'],
  ['幻翼炮', '幻翼砲', 'Phantom Wing'],
  ['烈焰炮', '烈焰砲', 'Blaze'],
  ['冰晶炮', '冰晶砲', 'Ice Crystal'],
  ['海神炮', '海神砲', 'Sea God'],
  ['雷霆炮', '雷霆砲', 'Thunder'],
  ['帝王炮', '帝王砲', 'Emperor'],

  // privileges
  ['专属炮台{0}', '專屬砲台「{0}」', 'Exclusive {0} Cannon'],
  ['每日登录抽奖奖励翻倍', '每日登入抽獎獎勵加倍', 'Double prizes on the Check-in Wheel'],
  ['每日可抽贵族转盘{0}次', '每日可抽貴族轉盤{0}次', '{0} VIP Wheel spin(s) a day'],
  ['可购买和使用核弹技能', '可購買和使用核彈技能', 'Buy and use the Nuke'],
  ['可购买和使用狂暴技能', '可購買和使用狂暴技能', 'Buy and use Rage'],
  ['可使用神秘号角', '可使用神秘號角', 'Use the Mystic Horn'],
  ['可购买神秘号角', '可購買神秘號角', 'Buy the Mystic Horn'],
  ['锁定技能附带减速效果', '鎖定技能附帶減速效果', 'Lock-on also slows the fish down'],
  ['充值额外赠送{0}%金币', '儲值額外贈送{0}%金幣', '{0}% more Gold with every purchase'],
  ['每日首次登录赠送四色晶石各{0}个', '每日首次登入贈送四色晶石各{0}個', '{0} crystals of each color every day'],
  ['每日首次登录金币不足{0}时补足', '每日首次登入金幣不足{0}時補足', 'Gold topped up to {0} every day'],
  ['提升捕获率', '提升捕獲率', 'A better catch rate'],
  ['大奖赛结算积分加成{0}%', '大獎賽結算積分加成{0}%', '{0}% more points in the Grand Prix'],

  // goods
  ['{0}金币', '{0}金幣', '{0} Gold'],
  ['{0}钻石', '{0}鑽石', '{0} Gems'],
  ['首充礼包', '首儲禮包', 'Starter Pack'],
  ['首充豪华礼包', '首儲豪華禮包', 'Deluxe Starter Pack'],

  // growth tasks
  ['猎鱼狂魔', '獵魚狂魔', 'Fish Fiend'],
  ['杀鱼王', '殺魚王', 'King of Catches'],
  ['累计击杀{0}条鱼', '累計擊殺{0}條魚', 'Catch {0} fish in total'],
  ['追踪海怪', '追蹤海怪', "On the Monster's Trail"],
  ['累计击败{0}次章鱼王或巨钳蟹王', '累計擊敗{0}次章魚王或巨鉗蟹王', 'Catch {0} Octopus/Crab King(s)'],
  ['人鱼传说', '人魚傳說', 'Tale of the Mermaid'],
  ['累计捕获{0}条美人鱼', '累計捕獲{0}條美人魚', 'Catch {0} mermaid(s)'],
  ['搜刮金币', '搜刮金幣', 'Gold Rush'],
  ['累计捕鱼获得{0}金币', '累計捕魚獲得{0}金幣', 'Win {0} Gold in total'],
  ['提升装备', '提升裝備', 'Bigger Guns'],
  ['解锁{0}倍炮台', '解鎖{0}倍砲台', 'Unlock the {0}x Cannon'],
  ['青铜试炼', '青銅試煉', 'Bronze Trial'],
  ['白银试炼', '白銀試煉', 'Silver Trial'],
  ['黄金试炼', '黃金試煉', 'Gold Trial'],
  ['白金试炼', '白金試煉', 'Platinum Trial'],
  ['至尊试炼', '至尊試煉', 'Supreme Trial'],
  ['累计进行{0}次青铜及以上抽奖', '累計進行{0}次青銅及以上抽獎', 'Make {0} Bronze+ draw(s)'],
  ['累计进行{0}次白银及以上抽奖', '累計進行{0}次白銀及以上抽獎', 'Make {0} Silver+ draw(s)'],
  ['累计进行{0}次黄金及以上抽奖', '累計進行{0}次黃金及以上抽獎', 'Make {0} Gold+ draw(s)'],
  ['累计进行{0}次白金及以上抽奖', '累計進行{0}次白金及以上抽獎', 'Make {0} Platinum+ draw(s)'],
  ['累计进行{0}次至尊抽奖', '累計進行{0}次至尊抽獎', 'Make {0} Supreme draw(s)'],
  ['赏金猎人', '賞金獵人', 'Bounty Hunter'],
  ['累计完成{0}次海盗悬赏', '累計完成{0}次海盜懸賞', 'Win {0} bounty hunt(s)'],
  ['百步穿杨', '百步穿楊', 'Sharpshooter'],
  ['累计使用{0}次锁定或冰冻', '累計使用{0}次鎖定或冰凍', 'Lock on or freeze {0} time(s)'],
  ['谁能挡我', '誰能擋我', 'Unstoppable'],
  ['累计使用{0}次狂暴', '累計使用{0}次狂暴', 'Use Rage {0} time(s)'],
  ['大鱼别跑', '大魚別跑', 'Not So Fast!'],
  ['挑剔杀手', '挑剔殺手', 'Picky Hunter'],
  ['累计捕获{0}条{1}倍以上的鱼', '累計捕獲{0}條{1}倍以上的魚', 'Catch {0} fish of {1}x+'],
  ['炸平一切', '炸平一切', 'Blow It All Up'],
  ['累计使用{0}个弹头', '累計使用{0}個彈頭', 'Fire {0} warhead(s)'],
  ['感谢有你', '感謝有你', 'Thanks to You'],
  ['累计在线{0}小时', '累計上線{0}小時', 'Play for {0} hour(s)'],
  ['征服海洋', '征服海洋', 'Lord of the Ocean'],
  ['累计完成{0}个任务', '累計完成{0}個任務', 'Complete {0} task(s)'],
  ['巅峰时刻', '巔峰時刻', 'At the Top'],
  ['携带金币达到{0}', '攜帶金幣達到{0}', 'Hold {0} Gold at once'],
  ['闪闪闪闪', '閃閃閃閃', 'Sparkle Sparkle'],
  ['累计消耗{0}钻石', '累計消耗{0}鑽石', 'Spend {0} Gems in total'],
  ['土豪爱你', '土豪愛你', 'Big Spender'],
  ['累计充值{0}元', '累計儲值{0}元', 'Spend ¥{0} in total'],
  ['累计获得{0}成长点', '累計獲得{0}成長點', 'Earn {0} growth points'],

  // other tasks
  ['捕获{0}条这种鱼', '捕獲{0}條這種魚', 'Catch {0} of these'], // this and the next two: only in tasks that were saved long ago
  ['捕获{0}条{1}', '捕獲{0}條{1}', 'Catch {0} × {1}'],
  ['使用{0}个', '使用{0}個', 'Use {0}'],
  ['{0}活跃度宝箱', '{0}活躍度寶箱', 'Chest at {0} activity'],

  // tasks at the table
  ['捕获{1}×{0}', '捕獲{1}×{0}', 'Catch {0} × {1}'], // a measure word would depend on the creature
  ['使用{0}个{1}', '使用{0}個{1}', 'Use {0} × {1}'],
  ['捕鱼获得{0}金币', '捕魚獲得{0}金幣', 'Win {0} Gold'],
  ['完成海盗悬赏', '完成海盜懸賞', 'Win the Pirate Bounty'],
];
