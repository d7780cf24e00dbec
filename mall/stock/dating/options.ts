/** What members choose from, by profile field: a text for each value. */
const numbered = (...texts: string[]): Record<string, string> =>
  Object.fromEntries(texts.map((text, index) => [String(index + 1), text]))

/**
 * Keys are positions counted from one and kept as text, so job '3' is 工程师. Members' chosen values
 * are such keys: putting a text in the middle of a list or reordering it would silently change
 * what earlier choices mean, while appending at the end is harmless to them.
 */
export const datingOptions = {
  marriage: numbered('未婚', '离异', '丧偶'),
  income: numbered('5千以下', '5千-1万', '1万-2万', '2万-5万', '5万以上'),
  qualification: numbered('高中及以下', '大专', '本科', '硕士', '博士'),
  housing: numbered('已购房', '与家人同住', '租房', '单位宿舍'),
  car: numbered('已购车', '未购车', '计划购车'),
  child: numbered('没有孩子', '有孩子，同住', '有孩子，不同住'),
  blood_type: numbered('A型', 'B型', 'AB型', 'O型'),
  job: numbered('教师', '医生', '工程师', '设计师', '公务员', '会计', '厨师', '摄影师', '自由职业'),
  zodiac: numbered('鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪'),
  nation: numbered('汉族', '回族', '满族', '苗族', '壮族', '其他'),
  marriage_hope: numbered('半年内', '一年内', '两年内', '随缘'),
  place_type: numbered('国企', '私企', '外企', '事业单位', '自己创业'),
  drinking: numbered('不喝酒', '偶尔小酌', '常喝'),
  smoking: numbered('不抽烟', '偶尔抽', '常抽'),
  marriage_form: numbered('男娶女嫁', '两头安家', '都可以'),
  exercise_habit: numbered('每天运动', '每周几次', '偶尔', '不运动'),
  live: numbered('愿意', '不愿意', '可以商量'),
  routines: numbered('早睡早起', '夜猫子', '不规律'),
  family: numbered('独生子女', '有哥哥姐姐', '有弟弟妹妹'),
  pet: numbered('有猫', '有狗', '没有', '想养'),
  parent: numbered('父母健在', '单亲', '都不在了'),
}
/**
 * Follows from the table's keys, so a new field there is accepted by `optionText` at once. The
 * values aren't checked by the compiler: a number outside the list simply gives undefined.
 */
export type DatingOption = keyof typeof datingOptions

/** The text of a chosen value; nothing for who hasn't chosen. */
export const optionText = (field: DatingOption, value: unknown) => datingOptions[field][String(value)]
