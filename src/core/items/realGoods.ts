/** What the exchange shop sends home, in the order of their items, from the smart watch on. Client and server name them alike. */
export const REAL_GOODS = [
  '智能手表',
  '运动手表',
  '潜水手表',
  '智能手机',
  '折叠手机',
  '笔记本电脑',
  '豆浆机',
  '电饭煲',
  '照相机',
  '吹风机',
  '加湿器',
];
