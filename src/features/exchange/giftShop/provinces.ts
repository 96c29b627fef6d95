// The provinces and cities that parcels can be sent to, in Chinese and in Latin letters.
import { E_language, Language } from '#core/base/Language';
import { i18nMgr } from '#core/i18n/i18nMgr';

/**
 * Holds the places as text, parses them once when the module loads, and translates a name when it
 * is to be shown. Each line is one province: its name, a colon, then its cities separated by
 * commas. Within a name, the first space divides the Chinese from the Latin part, so later spaces
 * belong to the Latin one. `PROVINCES` is built from this through `place`, and `nameOf` takes a
 * province or a city alike. A colon or comma inside a name would break the parsing.
 */
const MAP = `
北京 Beijing: 北京 Beijing
天津 Tianjin: 天津 Tianjin
上海 Shanghai: 上海 Shanghai
重庆 Chongqing: 重庆 Chongqing
河北 Hebei: 石家庄 Shijiazhuang, 唐山 Tangshan, 秦皇岛 Qinhuangdao, 邯郸 Handan, 邢台 Xingtai, 保定 Baoding, 张家口 Zhangjiakou, 承德 Chengde, 沧州 Cangzhou, 廊坊 Langfang, 衡水 Hengshui
山西 Shanxi: 太原 Taiyuan, 大同 Datong, 阳泉 Yangquan, 长治 Changzhi, 晋城 Jincheng, 朔州 Shuozhou, 晋中 Jinzhong, 运城 Yuncheng, 忻州 Xinzhou, 临汾 Linfen, 吕梁 Lüliang
内蒙古 Inner Mongolia: 呼和浩特 Hohhot, 包头 Baotou, 乌海 Wuhai, 赤峰 Chifeng, 通辽 Tongliao, 鄂尔多斯 Ordos, 呼伦贝尔 Hulunbuir, 巴彦淖尔 Bayannur, 乌兰察布 Ulanqab, 兴安 Hinggan, 锡林郭勒 Xilingol, 阿拉善 Alxa
辽宁 Liaoning: 沈阳 Shenyang, 大连 Dalian, 鞍山 Anshan, 抚顺 Fushun, 本溪 Benxi, 丹东 Dandong, 锦州 Jinzhou, 营口 Yingkou, 阜新 Fuxin, 辽阳 Liaoyang, 盘锦 Panjin, 铁岭 Tieling, 朝阳 Chaoyang, 葫芦岛 Huludao
吉林 Jilin: 长春 Changchun, 吉林 Jilin, 四平 Siping, 辽源 Liaoyuan, 通化 Tonghua, 白山 Baishan, 松原 Songyuan, 白城 Baicheng, 延边 Yanbian
黑龙江 Heilongjiang: 哈尔滨 Harbin, 齐齐哈尔 Qiqihar, 鸡西 Jixi, 鹤岗 Hegang, 双鸭山 Shuangyashan, 大庆 Daqing, 伊春 Yichun, 佳木斯 Jiamusi, 七台河 Qitaihe, 牡丹江 Mudanjiang, 黑河 Heihe, 绥化 Suihua, 大兴安岭 Daxing'anling
江苏 Jiangsu: 南京 Nanjing, 无锡 Wuxi, 徐州 Xuzhou, 常州 Changzhou, 苏州 Suzhou, 南通 Nantong, 连云港 Lianyungang, 淮安 Huai'an, 盐城 Yancheng, 扬州 Yangzhou, 镇江 Zhenjiang, 泰州 Taizhou, 宿迁 Suqian
浙江 Zhejiang: 杭州 Hangzhou, 宁波 Ningbo, 温州 Wenzhou, 嘉兴 Jiaxing, 湖州 Huzhou, 绍兴 Shaoxing, 金华 Jinhua, 衢州 Quzhou, 舟山 Zhoushan, 台州 Taizhou, 丽水 Lishui
安徽 Anhui: 合肥 Hefei, 芜湖 Wuhu, 蚌埠 Bengbu, 淮南 Huainan, 马鞍山 Ma'anshan, 淮北 Huaibei, 铜陵 Tongling, 安庆 Anqing, 黄山 Huangshan, 滁州 Chuzhou, 阜阳 Fuyang, 宿州 Suzhou, 六安 Lu'an, 亳州 Bozhou, 池州 Chizhou, 宣城 Xuancheng
福建 Fujian: 福州 Fuzhou, 厦门 Xiamen, 莆田 Putian, 三明 Sanming, 泉州 Quanzhou, 漳州 Zhangzhou, 南平 Nanping, 龙岩 Longyan, 宁德 Ningde
江西 Jiangxi: 南昌 Nanchang, 景德镇 Jingdezhen, 萍乡 Pingxiang, 九江 Jiujiang, 新余 Xinyu, 鹰潭 Yingtan, 赣州 Ganzhou, 吉安 Ji'an, 宜春 Yichun, 抚州 Fuzhou, 上饶 Shangrao
山东 Shandong: 济南 Jinan, 青岛 Qingdao, 淄博 Zibo, 枣庄 Zaozhuang, 东营 Dongying, 烟台 Yantai, 潍坊 Weifang, 济宁 Jining, 泰安 Tai'an, 威海 Weihai, 日照 Rizhao, 临沂 Linyi, 德州 Dezhou, 聊城 Liaocheng, 滨州 Binzhou, 菏泽 Heze
河南 Henan: 郑州 Zhengzhou, 开封 Kaifeng, 洛阳 Luoyang, 平顶山 Pingdingshan, 安阳 Anyang, 鹤壁 Hebi, 新乡 Xinxiang, 焦作 Jiaozuo, 濮阳 Puyang, 许昌 Xuchang, 漯河 Luohe, 三门峡 Sanmenxia, 南阳 Nanyang, 商丘 Shangqiu, 信阳 Xinyang, 周口 Zhoukou, 驻马店 Zhumadian, 济源 Jiyuan
湖北 Hubei: 武汉 Wuhan, 黄石 Huangshi, 十堰 Shiyan, 宜昌 Yichang, 襄阳 Xiangyang, 鄂州 Ezhou, 荆门 Jingmen, 孝感 Xiaogan, 荆州 Jingzhou, 黄冈 Huanggang, 咸宁 Xianning, 随州 Suizhou, 恩施 Enshi, 仙桃 Xiantao, 潜江 Qianjiang, 天门 Tianmen, 神农架 Shennongjia
湖南 Hunan: 长沙 Changsha, 株洲 Zhuzhou, 湘潭 Xiangtan, 衡阳 Hengyang, 邵阳 Shaoyang, 岳阳 Yueyang, 常德 Changde, 张家界 Zhangjiajie, 益阳 Yiyang, 郴州 Chenzhou, 永州 Yongzhou, 怀化 Huaihua, 娄底 Loudi, 湘西 Xiangxi
广东 Guangdong: 广州 Guangzhou, 韶关 Shaoguan, 深圳 Shenzhen, 珠海 Zhuhai, 汕头 Shantou, 佛山 Foshan, 江门 Jiangmen, 湛江 Zhanjiang, 茂名 Maoming, 肇庆 Zhaoqing, 惠州 Huizhou, 梅州 Meizhou, 汕尾 Shanwei, 河源 Heyuan, 阳江 Yangjiang, 清远 Qingyuan, 东莞 Dongguan, 中山 Zhongshan, 潮州 Chaozhou, 揭阳 Jieyang, 云浮 Yunfu
广西 Guangxi: 南宁 Nanning, 柳州 Liuzhou, 桂林 Guilin, 梧州 Wuzhou, 北海 Beihai, 防城港 Fangchenggang, 钦州 Qinzhou, 贵港 Guigang, 玉林 Yulin, 百色 Baise, 贺州 Hezhou, 河池 Hechi, 来宾 Laibin, 崇左 Chongzuo
海南 Hainan: 海口 Haikou, 三亚 Sanya, 三沙 Sansha, 儋州 Danzhou, 琼海 Qionghai, 文昌 Wenchang, 万宁 Wanning, 五指山 Wuzhishan, 东方 Dongfang
四川 Sichuan: 成都 Chengdu, 自贡 Zigong, 攀枝花 Panzhihua, 泸州 Luzhou, 德阳 Deyang, 绵阳 Mianyang, 广元 Guangyuan, 遂宁 Suining, 内江 Neijiang, 乐山 Leshan, 南充 Nanchong, 眉山 Meishan, 宜宾 Yibin, 广安 Guang'an, 达州 Dazhou, 雅安 Ya'an, 巴中 Bazhong, 资阳 Ziyang, 阿坝 Aba, 甘孜 Garzê, 凉山 Liangshan
贵州 Guizhou: 贵阳 Guiyang, 六盘水 Liupanshui, 遵义 Zunyi, 安顺 Anshun, 毕节 Bijie, 铜仁 Tongren, 黔西南 Qianxinan, 黔东南 Qiandongnan, 黔南 Qiannan
云南 Yunnan: 昆明 Kunming, 曲靖 Qujing, 玉溪 Yuxi, 保山 Baoshan, 昭通 Zhaotong, 丽江 Lijiang, 普洱 Pu'er, 临沧 Lincang, 楚雄 Chuxiong, 红河 Honghe, 文山 Wenshan, 西双版纳 Xishuangbanna, 大理 Dali, 德宏 Dehong, 怒江 Nujiang, 迪庆 Dêqên
西藏 Tibet: 拉萨 Lhasa, 日喀则 Shigatse, 昌都 Qamdo, 林芝 Nyingchi, 山南 Shannan, 那曲 Nagqu, 阿里 Ngari
陕西 Shaanxi: 西安 Xi'an, 铜川 Tongchuan, 宝鸡 Baoji, 咸阳 Xianyang, 渭南 Weinan, 延安 Yan'an, 汉中 Hanzhong, 榆林 Yulin, 安康 Ankang, 商洛 Shangluo
甘肃 Gansu: 兰州 Lanzhou, 嘉峪关 Jiayuguan, 金昌 Jinchang, 白银 Baiyin, 天水 Tianshui, 武威 Wuwei, 张掖 Zhangye, 平凉 Pingliang, 酒泉 Jiuquan, 庆阳 Qingyang, 定西 Dingxi, 陇南 Longnan, 临夏 Linxia, 甘南 Gannan
青海 Qinghai: 西宁 Xining, 海东 Haidong, 海北 Haibei, 黄南 Huangnan, 海南 Hainan, 果洛 Golog, 玉树 Yushu, 海西 Haixi
宁夏 Ningxia: 银川 Yinchuan, 石嘴山 Shizuishan, 吴忠 Wuzhong, 固原 Guyuan, 中卫 Zhongwei
新疆 Xinjiang: 乌鲁木齐 Ürümqi, 克拉玛依 Karamay, 吐鲁番 Turpan, 哈密 Hami, 昌吉 Changji, 博尔塔拉 Bortala, 巴音郭楞 Bayingolin, 阿克苏 Aksu, 克孜勒苏 Kizilsu, 喀什 Kashgar, 和田 Hotan, 伊犁 Ili, 塔城 Tacheng, 阿勒泰 Altay, 石河子 Shihezi`;

/**
 * The letters in these names that traditional Chinese writes differently. `giftShop_placeLetters` in the language tables has
 * the traditional ones, in the same order.
 */
const SIMPLIFIED =
  '庆岛郸张沧阳长晋运临吕内头乌辽尔伦贝彦兰兴锡连抚顺东锦营盘铁芦边龙滨齐鸡鹤岗双鸭绥苏无盐扬镇迁温绍华丽芜马铜黄厦门乡鹰赣饶济枣烟潍泽郑开顶许峡驻汉荆冈随潜农娄广关远钦贵贺来宾亚琼贡泸绵乐达资坝凉义毕节红纳萨则陕宝肃银陇树吴卫鲁玛庄云宁岭沈余万';

/**
 * Both spellings are kept side by side, so the name on the screen can follow the language while
 * `zh` stays the same.
 */
export interface Place {
  /** The name as it is written on a parcel. */
  readonly zh: string;
  /**
   * Not unique, so it can't serve as a key: "Suzhou" is 苏州 in Jiangsu and 宿州 in Anhui, and
   * "Fuzhou" is 福州 in Fujian and 抚州 in Jiangxi.
   */
  readonly latin: string;
}
/**
 * A name alone doesn't tell a province from a city: 吉林 is both, and 海南 is a province as well as a
 * place in Qinghai. Beijing, Tianjin, Shanghai and Chongqing each have themselves as their single
 * city, so a choice of province and then city works for them, too.
 */
export interface Province extends Place {
  readonly cities: readonly Place[];
}

function place(words: string): Place {
  // Cities arrive with the space that followed the comma. Without `trim`, the first piece would be
  // empty and the Chinese name would slip into `latin`.
  const [zh = '', ...latin] = words.trim().split(' ');
  // Puts Latin names of several words together again: "内蒙古 Inner Mongolia" gives `zh` 内蒙古 and
  // `latin` "Inner Mongolia".
  return { zh, latin: latin.join(' ') };
}

/**
 * The text starts with a line break; without `trim` the list would begin with a province that has
 * no name. The order of the lines is the order of the list.
 */
export const PROVINCES: readonly Province[] = MAP.trim()
  .split('\n')
  .map((line) => {
    const [province = '', cities = ''] = line.split(':');
    // The province's own two names are spread into the result, next to its cities, so it can be
    // passed to `nameOf` as it is.
    return { ...place(province), cities: cities.split(',').map(place) };
  });

/** The name in the player's language. */
export function nameOf({ zh, latin }: Place) {
  // English is the one language that gets Latin letters; any other goes on to the Chinese name.
  if (i18nMgr.getLanguage() === E_language.en) return latin;
  const own = Language.lang('giftShop_placeLetters');
  // Swaps letters by position: 庆 stands first in `SIMPLIFIED`, so 重庆 gets the first letter of
  // `own` in its place. 重 isn't listed, `indexOf` gives -1, `own[-1]` is undefined, and the letter
  // stays. The same happens where `own` is too short. Adding or removing a letter on one side
  // alone would shift all the pairs after it.
  return zh.replace(/./g, (letter) => own[SIMPLIFIED.indexOf(letter)] ?? letter);
}
