// What the makers of the game have to say; the newest first. Numbers are never used again: players are remembered by them.
import type { Language } from '../../core/refusal';

interface Words {
  readonly id: number;
  readonly words: Readonly<Record<Language, readonly [theme: string, content: string]>>;
}

const lines = (...paragraphs: string[]) => paragraphs.join('\n\n');

export const ANNOUNCEMENTS: readonly Words[] = [
  {
    id: 3,
    words: {
      zh: [
        '活动每周更新',
        lines(
          '每{Monday 00:00}，黄金猎手、大鱼猎手、赛场高手、每周捕鱼和每周充值活动重新开始；每日活动在每天{00:00}重新开始。',
          '达到目标后即可领取奖励。忘了也没关系：新一轮开始后，没有领取的奖励会通过邮件送达。',
          '在“活动”页可以看到每个阶段的目标和奖励，点击“前往”直接出发。',
        ),
      ],
      zh_tw: [
        '活動每週更新',
        lines(
          '每{Monday 00:00}，黃金獵手、大魚獵手、賽場高手、每週捕魚和每週儲值活動重新開始；每日活動在每天{00:00}重新開始。',
          '達到目標後即可領取獎勵。忘了也沒關係：新一輪開始後，沒有領取的獎勵會透過郵件送達。',
          '在「活動」頁可以看到每個階段的目標和獎勵，點擊「前往」直接出發。',
        ),
      ],
      en: [
        'New Events Weekly',
        lines(
          'Gold Hunter, Big Catches, Contest Ace, Weekly Catch and Weekly Top-up start over every {Monday 00:00}. Daily events start over every day at {00:00}.',
          'Claim your reward as soon as you reach a goal. If you forget, it comes by mail when the next round starts.',
          'Open Events to see every goal and its reward, then tap Go to start right away.',
        ),
      ],
    },
  },
  {
    id: 2,
    words: {
      zh: [
        '每天回来看看',
        lines(
          '每天签到都有奖励，连续七天越来越丰厚；漏签一天也不会重新计算。',
          '别忘了每天三次的免费礼包、每日任务的活跃度宝箱，以及渔场里的奖池抽奖。',
          '所有的“每天”都从{00:00}开始。',
        ),
      ],
      zh_tw: [
        '每天回來看看',
        lines(
          '每天簽到都有獎勵，連續七天越來越豐厚；漏簽一天也不會重新計算。',
          '別忘了每天三次的免費禮包、每日任務的活躍度寶箱，以及漁場裡的獎池抽獎。',
          '所有的「每天」都從{00:00}開始。',
        ),
      ],
      en: [
        'Something Every Day',
        lines(
          "Check in every day: the rewards grow for seven days, and missing a day won't set you back.",
          "Don't miss your three free gifts a day, the chests for daily tasks and the Prize Draw at the table.",
          'A new day starts at {00:00}.',
        ),
      ],
    },
  },
  {
    id: 1,
    words: {
      zh: [
        '保护好您的账号',
        lines(
          '游客账号只保存在这台设备上。点击左上角的头像，设置昵称和密码后，就可以在其他设备上登录。',
          '我们不会向您索要密码。请不要把密码告诉任何人。',
          '适度游戏，注意休息。',
        ),
      ],
      zh_tw: [
        '保護好您的帳號',
        lines(
          '訪客帳號只保存在這台裝置上。點擊左上角的頭像，設定暱稱和密碼後，就可以在其他裝置上登入。',
          '我們不會向您索要密碼。請不要把密碼告訴任何人。',
          '適度遊戲，注意休息。',
        ),
      ],
      en: [
        'Protect Your Account',
        lines(
          'A guest account exists only on this device. Tap your picture in the top left corner and set a nickname and password to log in anywhere.',
          "We will never ask for your password. Don't share it with anyone.",
          'Take a break now and then. The fish will wait.',
        ),
      ],
    },
  },
];
