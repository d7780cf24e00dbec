/** What the search page searches, by its `from`: the page of results takes the words as `keyword`. */
const searches = {
  goods: { placeholder: '搜索商品', results: '/plugins/pages/goods/list' },
  'public-ranking': { placeholder: '搜索活动商品', results: '/customAddons3/PublicRanking/goodsList' },
  'node-list': { placeholder: '搜索笔记', results: '/plugins/operating_note/index?type=search' },
  'course-list': { placeholder: '搜索课程', results: '/plugins/course/courseList' },
  cake: { placeholder: '请输入蛋糕', results: '/plugins2/Cake/list' },
  'business-school-list': { placeholder: '搜索课程', results: '/customAddons/BusinessSchool/index' },
}

export function searchFrom(from: string) {
  return searches[from as keyof typeof searches] ?? searches.goods
}
