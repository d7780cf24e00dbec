/*
 * Holds the clinic's price list of medicines, herbs and treatments, the herbal formulas made from
 * it, and the packs added to the shelves. The lists are built once on loading, and ids tie them
 * together: recipes, prescriptions and pack codes refer to goods by id. Added packs are counted
 * apart, so the shared lists keep their first stock.
 */
import type {
  ClinicGoods,
  HerbalFormula,
  Prescription,
} from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { refuse, slice } from '../../engine'
import { priceText } from '../../engine/format'

export const useMethods = ['口服', '煎服', '冲服', '含服', '外用', '贴敷']
export const minutesOfTreatment = 30

type Line = [name: string, cents: number, unit: string]
/**
 * Ids follow position: a line inserted in the middle shifts those after it, and with them what
 * recipes and pack codes mean. The id ranges must not overlap, as goodsById searches the lists as
 * one. Stock follows position too: index 3 has 60 + 21 = 81.
 */
const goods = (firstId: number, picture: string, lines: readonly Line[]): ClinicGoods[] =>
  lines.map(([goods_name, cents, unit], index) => ({
    id: firstId + index,
    goods_name,
    cover_pic: `/static/goods/${picture}.svg`,
    price: priceText(cents),
    stock: 60 + index * 7,
    unit,
  }))

const medicines = goods(1, 'giftbox-mist', [
  ['健脾丸 200丸', 2680, '瓶'],
  ['藿香正气口服液 10ml×10支', 3250, '盒'],
  ['连花清瘟胶囊 0.35g×36粒', 2990, '盒'],
  ['蒲地蓝消炎片 0.3g×48片', 1860, '盒'],
  ['六味地黄丸 200丸', 2200, '瓶'],
  ['川贝枇杷膏 150ml', 3800, '瓶'],
  ['逍遥丸 200丸', 2450, '瓶'],
  ['板蓝根颗粒 10g×20袋', 1580, '盒'],
  ['云南白药气雾剂', 4200, '瓶'],
  ['归脾丸 200丸', 2600, '瓶'],
  ['安神补脑液 10ml×10支', 3600, '盒'],
  ['麝香壮骨膏 10贴', 1980, '盒'],
])
// The second pack is the fresher one.
Object.assign(medicines[1] ?? {}, {
  expire_warn_batches: [
    { batch_no: 'HX20250318', days: 18 },
    { batch_no: 'HX20250502', days: 43 },
  ],
})

const herbs = goods(101, 'pouch-moss', [
  ['黄芪', 45, 'g'],
  ['党参', 60, 'g'],
  ['白术', 38, 'g'],
  ['当归', 52, 'g'],
  ['陈皮', 25, 'g'],
  ['茯苓', 32, 'g'],
  ['炙甘草', 28, 'g'],
  ['酸枣仁', 96, 'g'],
  ['柴胡', 48, 'g'],
  ['白芍', 36, 'g'],
])
Object.assign(herbs[3] ?? {}, { expire_warn_batches: [{ batch_no: 'DG20241120', days: 9 }] })

const treatments = goods(201, 'towels-sage', [
  ['针灸治疗', 12_800, '次'],
  ['推拿理疗', 9800, '次'],
  ['艾灸调理', 8800, '次'],
  ['拔罐', 5800, '次'],
  ['颈椎牵引', 6800, '次'],
])

/** `goods_type` 3: treatments; `select_type` 2: herbs alone. */
export function goodsOf(goodsType: number | string | undefined, selectType: number | string | undefined) {
  // Treatments win whatever the second choice says; otherwise anything but a 2 there ends at
  // medicines.
  if (Number(goodsType) === 3) return treatments
  return Number(selectType) === 2 ? herbs : medicines
}

export const goodsById = (id: number | string) =>
  [...medicines, ...herbs, ...treatments].find((one) => one.id === Number(id)) ?? refuse('药品不存在')

/** What doctors send names no packs: the clinic knows which of them have to be used soon. */
export const withBatches = (prescriptions: readonly Prescription[]): Prescription[] =>
  prescriptions.map((one) => {
    // Projects pass unchanged. In the others, one unknown id is enough to refuse the whole call.
    if (one.type === 'project') return one
    const medicine_list = one.medicine_list.map((line) => ({
      ...line,
      expire_warn_batches: goodsById(line.id).expire_warn_batches,
    }))
    return { ...one, medicine_list }
  })

/**
 * Copies the goods, so warnings have to be set on the herbs before formulas is built, or the
 * formulas lack them.
 */
const herb = (id: number, num: number) => ({ ...goodsById(id), num })
const recipes: [name: string, herbs: [id: number, num: number][]][] = [
  [
    '补中益气汤',
    [
      [101, 15],
      [102, 10],
      [103, 10],
      [104, 9],
      [105, 6],
      [107, 5],
    ],
  ],
  [
    '四君子汤',
    [
      [102, 12],
      [103, 9],
      [106, 9],
      [107, 6],
    ],
  ],
  [
    '酸枣仁汤',
    [
      [108, 15],
      [106, 6],
      [107, 3],
    ],
  ],
  [
    '逍遥散',
    [
      [109, 9],
      [110, 9],
      [104, 9],
      [103, 9],
      [106, 9],
      [107, 5],
    ],
  ],
]
export const formulas: HerbalFormula[] = recipes.map(([prescription_name, lines], index) => {
  const taken = lines.map(([id, num]) => herb(id, num))
  // Prices are texts in yuan, hence the 100 to sum in cents. For 四君子汤: 720 + 342 + 288 + 168 =
  // 1518, so 15.18 a dose.
  const price = priceText(taken.reduce((sum, { price: each, num }) => sum + Number(each) * 100 * num, 0))
  return {
    id: index + 1,
    prescription_name,
    goods: taken,
    prescription_use_method: 1,
    total_price: price,
    price,
    unit: '剂',
  }
})

/** On the packs of medicines: "6900000000001" is the first. */
const firstCode = 6_900_000_000_000

class Shelves {
  private readonly more = new Map<number, number>()

  /** A pack more of what has that code. */
  add(code: string) {
    const found = medicines.find(({ id }) => firstCode + id === Number(code)) ?? refuse('未找到该药品')
    // Read before the map is raised, or the new pack would count twice: the first one added for id
    // 1 takes 60 to 61.
    const stock = this.stockOf(found) + 1
    this.more.set(found.id, (this.more.get(found.id) ?? 0) + 1)
    return { ...found, stock }
  }

  stockOf({ id, stock }: ClinicGoods) {
    return Number(stock) + (this.more.get(id) ?? 0)
  }
}

export const shelves = slice(() => new Shelves())
