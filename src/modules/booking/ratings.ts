/** What is rated beside the whole: the service of a store, or of the mall's own people. */
export const storeScores = { staff_score: '技师', environment_score: '环境', service_score: '服务' }
export const platformScores = { major_score: '专业性', attitude_score: '服务态度', aging_score: '时效性' }
const scoreNames = { ...storeScores, ...platformScores }
type SpecialScores = Partial<Record<keyof typeof scoreNames, number>>

export interface RatingRecord extends SpecialScores {
  id: number
  avatar_url?: string
  nickname?: string
  created_at?: string
  score: number
  content?: string
  tags?: string[]
  images?: string[]
  /** Who served. */
  tech_user_name?: string
  tech_user_avatar?: string
}

interface Words {
  score?: number
  content?: string
  pic_url?: string[]
  created_at?: string
}

/** A rating as servers send it: in one piece, or with its author and words apart. */
export interface RatingRow extends SpecialScores, Words {
  id: number
  nickname?: string
  avatar_url?: string
  tags?: string[]
  tech_user_name?: string
  tech_user_avatar?: string
  user?: { nickname?: string; avatar_url?: string }
  comment?: Words
}

export function readRating({ user, comment, ...row }: RatingRow): RatingRecord {
  const words = comment ?? row
  return {
    ...row,
    avatar_url: user?.avatar_url || row.avatar_url || row.tech_user_avatar,
    nickname: user?.nickname || row.nickname || row.tech_user_name,
    created_at: row.created_at || words.created_at,
    score: Number(words.score ?? 0),
    content: words.content,
    images: words.pic_url,
  }
}

/** What somebody says of one of a store's staff: their stars are the rating. */
export function readStaffRating(row: RatingRow): RatingRecord {
  const { staff_score, environment_score: _, service_score: __, ...rating } = readRating(row)
  return { ...rating, score: Number(staff_score ?? 0) }
}

/** "技师: 4.5" for each special score that the rating carries. */
export function scoreTexts(rating: SpecialScores) {
  return (Object.keys(scoreNames) as (keyof SpecialScores)[]).flatMap((name) => {
    const score = rating[name]
    return score ? [`${scoreNames[name]}: ${Number(score).toFixed(1)}`] : []
  })
}
