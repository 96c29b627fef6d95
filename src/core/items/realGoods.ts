/** What the exchange shop sends home, in the order of their items, from the smart watch on. Client and server name them alike. */
export const REAL_GOODS = [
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
] as const;
