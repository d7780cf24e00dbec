/** Line drawings on a field of 24 by 24. */
export const glyphs = {
  home: 'M3 11.2L12 4l9 7.2M5.8 9.4V20h12.4V9.4M10 20v-5.6h4V20',
  cart: 'M3 4h2.6l2 11.2h9.8L19.6 7H6.2M9 19.6h.01M16.2 19.6h.01',
  order: 'M6 3.5h12v17H6zM9 8h6M9 12h6M9 16h3.6',
  user: 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20.4c.8-4.4 3.8-6 7.5-6s6.7 1.6 7.5 6',
  team: 'M9 5a3.4 3.4 0 1 0 0 6.8A3.4 3.4 0 0 0 9 5zM2.8 19.4c.6-3.8 3-5.2 6.2-5.2s5.6 1.4 6.2 5.2M15.6 5.4a3.2 3.2 0 0 1 0 6.2M17.4 14.6c2.2.6 3.5 2.2 3.9 4.8',
  coupon:
    'M3 7h18v3.2a1.9 1.9 0 0 0 0 3.6V17H3v-3.2a1.9 1.9 0 0 0 0-3.6zM14.6 9.5v.01M14.6 12v.01M14.6 14.5v.01',
  gift: 'M4.5 11h15v9h-15zM3.5 7.5h17V11h-17zM12 7.5V20M12 7.5C7.5 7.5 6.5 3.5 9 3.5s3 4 3 4 .5-4 3-4 1.5 4-3 4z',
  place: 'M12 21s7-6.3 7-11.6a7 7 0 0 0-14 0C5 14.7 12 21 12 21zM12 7a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z',
  phone:
    'M6 3.5h3l1.5 4.8-2 1.7a11 11 0 0 0 5.5 5.5l1.7-2 4.8 1.5v3c0 1.6-1 2.5-2.5 2.5C10.5 20.5 3.5 13.5 3.5 6c0-1.5.9-2.5 2.5-2.5z',
  message: 'M4 5h16v11.5h-9.5L6.5 20v-3.5H4zM8 9.2h8M8 12.4h5',
  search: 'M10.5 4.5a6 6 0 1 0 0 12 6 6 0 0 0 0-12zM15 15l5 5',
  share: 'M13.5 5l7 5.5-7 5.5v-3.2c-4.8 0-7.6 1.2-10 4.7.5-5.7 3.7-9 10-9.3z',
  money: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM9 7.8l3 4 3-4M12 11.8v5M9.4 12.8h5.2M9.4 15h5.2',
  wallet: 'M4 7.5h15.5V19H4zM4 7.5L15.5 4.2v3.3M15 11.8h4.5v3H15z',
  star: 'M12 3.6l2.6 5.3 5.8.8-4.2 4.1 1 5.8L12 16.9l-5.2 2.7 1-5.8-4.2-4.1 5.8-.8z',
  calendar: 'M4 6h16v14H4zM4 10h16M8 3.5V7M16 3.5V7M9 15l2.2 2 3.8-3.8',
  clock: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM12 7.2V12l3.4 2',
  camera: 'M4 8h4l1.6-2.5h4.8L16 8h4v11H4zM12 10a3.3 3.3 0 1 0 0 6.6A3.3 3.3 0 0 0 12 10z',
  play: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM10 8.6l5.6 3.4L10 15.4z',
  sound: 'M4 9.5h3.5L12 6v12l-4.5-3.5H4zM15 9c1.5 1.6 1.5 4.4 0 6M17.6 6.5c3 3 3 8 0 11',
  close: 'M6 6l12 12M18 6L6 18',
  arrow: 'M9 5l7 7-7 7',
  scan: 'M4 8V4h4M16 4h4v4M20 16v4h-4M8 20H4v-4M4 12h16',
  edit: 'M4 20l1-4.2L16.2 4.6l3.2 3.2L8.2 19zM14 6.8L17.2 10',
  lock: 'M5.5 10.8h13V20h-13zM8.3 10.8V8a3.7 3.7 0 0 1 7.4 0v2.8M12 14.2v2.4',
  shield: 'M12 3.2l7.2 2.6v5.8c0 4.8-3.4 7.8-7.2 9.4-3.8-1.6-7.2-4.6-7.2-9.4V5.8zM8.8 12l2.3 2.2 4.2-4.2',
  card: 'M3 5.8h18v12.4H3zM3 10h18M6 14.8h4.2',
  store:
    'M4.5 11.5V20h15v-8.5M3.2 9.4L5 4h14l1.8 5.4c0 2.6-4.2 2.6-4.4 0 0 2.6-4.3 2.6-4.4 0-.1 2.6-4.4 2.6-4.4 0-.2 2.6-4.4 2.6-4.4 0zM10 20v-4.6h4V20',
  trophy:
    'M8 4h8v6a4 4 0 0 1-8 0zM8 5.5H4.4c0 3.6 1.4 4.7 3.8 4.9M16 5.5h3.6c0 3.6-1.4 4.7-3.8 4.9M12 14v3.4M8.4 20h7.2M10 17.4h4V20h-4z',
  heart: 'M12 20s-8-4.8-8-10.6A4.3 4.3 0 0 1 12 7.2a4.3 4.3 0 0 1 8 2.2C20 15.2 12 20 12 20z',
  leaf: 'M6 18.2C3.5 9.5 9 4.5 20 4c.3 10.5-4.5 16-14 14.2zM4 21c2-5.5 5.5-9 10-11',
  packet: 'M5.5 3.5h13v17h-13zM5.5 8c4 3.2 9 3.2 13 0M12 9.3a2 2 0 1 0 0 4 2 2 0 0 0 0-4z',
  bolt: 'M13.5 3L5 13.6h6L10 21l8.8-11.2h-6.3z',
  truck:
    'M3 6h11v10.5H3zM14 10h3.8l3.2 3.3v3.2h-7zM7 16.5a1.7 1.7 0 1 0 0 3.4 1.7 1.7 0 0 0 0-3.4zM17.3 16.5a1.7 1.7 0 1 0 0 3.4 1.7 1.7 0 0 0 0-3.4z',
  grid: 'M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z',
  chart: 'M4 4v16h16M8 16.5v-4M12 16.5v-8.7M16 16.5v-6',
  book: 'M3.5 5.5c3-1.2 6.3-1 8.5 1 2.2-2 5.5-2.2 8.5-1v13c-3-1.2-6.3-1-8.5 1-2.2-2-5.5-2.2-8.5-1zM12 6.5v13',
  food: 'M4 10.5h16c0-4-4-6-8-6s-8 2-8 6zM3.5 13.5h17M5 16.5h14c0 2.2-1.6 3-3.5 3h-7c-1.9 0-3.5-.8-3.5-3z',
  wine: 'M7.3 3.5h9.4c.7 5.3-1 9-4.7 9s-5.4-3.7-4.7-9zM7.2 7.5h9.6M12 12.5v8M8.3 20.5h7.4',
  tag: 'M4 4h8.2l8.3 8.3-8.2 8.2L4 12.2zM8.3 8.3h.01',
  wheel:
    'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM12 3.5v6M12 14.5v6M3.5 12h6M14.5 12h6M12 9.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z',
  bell: 'M6 17V11a6 6 0 0 1 12 0v6l1.5 1.5h-15zM10 20.5h4M12 5V3.5',
  health: 'M9 4h6v5h5v6h-5v5H9v-5H4V9h5z',
  drop: 'M12 3.5c4 5 6 7.8 6 10.9a6 6 0 0 1-12 0C6 11.3 8 8.5 12 3.5zM9 14.6c.2 1.7 1.2 2.7 2.7 3',
  bed: 'M3.5 18.5V6M3.5 15.5h17v3M20.5 15.5v-3.3c0-1.7-1-2.7-2.7-2.7H10v6M6.7 10.2h.01',
  settings:
    'M12 8.8a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4zM12 3v2.6M12 18.4V21M3 12h2.6M18.4 12H21M5.6 5.6l1.9 1.9M16.5 16.5l1.9 1.9M5.6 18.4l1.9-1.9M16.5 7.5l1.9-1.9',
  tick: 'M5 12.6l4.5 4.4L19 7',
  ring: 'M12 4a8 8 0 1 0 0 16 8 8 0 0 0 0-16z',
  warning: 'M12 4l9 16H3zM12 10v4.4M12 17v.01',
  question:
    'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM9.5 9.6c.2-3.3 5.2-3.2 5 0-.1 2-2.5 2-2.5 4.2M12 16.6v.01',
  car: 'M4 17v-5l2-5.5h12l2 5.5v5zM4 12h16M6.3 17v2.2M17.7 17v2.2M7.4 14.6h.01M16.6 14.6h.01',
  bag: 'M5 8h14l1 12.5H4zM8.5 10.5V7a3.5 3.5 0 0 1 7 0v3.5',
} as const
export type GlyphName = keyof typeof glyphs

/** What a word in an address means, the first that fits; the names are those of add-ons and their pictures. */
const meanings: [RegExp, GlyphName][] = [
  [/^all$|all_|gongge|menu|applet|inventory|^stock$|default-cate/, 'grid'],
  [/carmodel/, 'car'],
  [/scan|hexiao|hxy|verif|serial/, 'scan'],
  [/close|clear|cancel/, 'close'],
  [/arrow|right-icon|back|down-icon|^zu$/, 'arrow'],
  [/coupon|ticket|voucher/, 'coupon'],
  [/redpack|red_pack|packet|hongbao/, 'packet'],
  [/seckill|rocket|speed|flash|pay_fast/, 'bolt'],
  [/bargain|kanjia/, 'tag'],
  [/withdraw|tixian|wallet|bag|balance/, 'wallet'],
  [/hotel|room|bed/, 'bed'],
  [/lottery|luck(?!in)|draw|scratch|wheel|blind/, 'wheel'],
  [/group|team|kaituan|partner|agent|friend|contact|superior|queue|fission|join/, 'team'],
  [/sign|calendar|date|reserv|clock-?in/, 'calendar'],
  [/gift|prize|reward|box|duihuan|tgtj/, 'gift'],
  [/score|point|level|vip|member|xing|star(?!bucks)|collect|keep|gxz/, 'star'],
  [/cart|choosebuy/, 'cart'],
  [
    /order|daifahuo|shouhou|content|file|pdf|report|record|rule|application|script|mutual-push|^note$|zcjl/,
    'order',
  ],
  [/daishouhuo|^fahuo|express|truck|logistic|ship/, 'truck'],
  [/address|dizhi|local|position|location|pointer|map/, 'place'],
  [/phone|tel|call/, 'phone'],
  [/door_service/, 'home'],
  [/store_service/, 'store'],
  [/kefu|service|message|msg|speech|comment|chat/, 'message'],
  [/search|radar/, 'search'],
  [/^haibao/, 'camera'],
  [/share|forward|invite|poster|haibao|yaoqing|promot/, 'share'],
  [/card|cika|bank/, 'card'],
  [
    /recharge|money|loan|income|expend|currency|bonus|price|pay|coin|gold|ingot|transfer|cash|dividend|zhifu|fenzhang|rangli|shouyin|wdfh|zhuan|jjcmc/,
    'money',
  ],
  [/store|shop|mch|merchant|supplier|wholesal/, 'store'],
  [/rank|trophy|champion|honor/, 'trophy'],
  [/(^|[^c])lock|password|pw-/, 'lock'],
  [/shield|auth|identity|safe|insur|policy/, 'shield'],
  [/health|hospital|clinic|doctor|fat|bmi|physio|body|tongue|moxibust/, 'health'],
  [/farm|tree|leaf|seed|forest|green/, 'leaf'],
  [/water|drop|purif/, 'drop'],
  [/wine/, 'wine'],
  [/food|burger|coffee|restaurant|cake|kfc|mcdonald|luckin|starbucks|dicos|naixue|chagee|meituan/, 'food'],
  [/course|school|book|train|learn|read/, 'book'],
  [/chart|statist|capital|trend|(?<!modify_)data|analy|achieve|wdsy/, 'chart'],
  [/audio|sound|mute|music|bgm/, 'sound'],
  [/video|play|film|movie/, 'play'],
  [/camera|shoot|image|photo|picture/, 'camera'],
  [/edit|modify|write/, 'edit'],
  [/bell|notice|remind/, 'bell'],
  [/setting|config|peizhi|tool|operate|switch|becomingmaster/, 'settings'],
  [/clock|time|wait|review|examin|applying|overdue/, 'clock'],
  [/question|help|explain/, 'question'],
  [/warn|fail|error/, 'warning'],
  [/select|check|succ|complete|approved/, 'tick'],
  [/home|index|^case$/, 'home'],
  [/heart|like|love|thumb|follow/, 'heart'],
  [/user|person|my|profile|customer|logout|avatar/, 'user'],
  [/goods|shangpin|buy|bag|product|ptzq/, 'bag'],
]

/** The glyph for the words of an address: its file name first, then its folders. */
export function glyphFor(words: readonly string[]): GlyphName {
  for (const word of words) {
    const found = meanings.find(([meaning]) => meaning.test(word.toLowerCase()))
    if (found) return found[1]
  }
  return 'leaf'
}
