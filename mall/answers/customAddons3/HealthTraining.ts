import { trainingApi, type TrainingUser } from '@/routes/customAddons3/HealthTraining/api'
import { answer, slice } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { demoPeople } from '../../stock/people/people'

const folder = '/customAddons3/HealthTraining'
// It links a trainer again that the home only looks for.
sample(`${folder}/connectDevice`, {}, { title: '呼吸训练仪' })
sample(`${folder}/profileInfo`, { form: 'profile' })

const video = { videoUrl: '/static/video/teahouse.mp4', cover: '/static/banner/therapy.svg' }

answer(trainingApi.config, () => ({
  connection_tips:
    '<p>1. 长按训练仪的电源键 3 秒，指示灯开始闪烁。</p><p>2. 打开手机蓝牙，靠近训练仪后点击下方按钮。</p>',
  use_tips:
    '训练时如有头晕、胸闷，请立即停止并休息。\n心肺疾病患者及孕妇请先咨询医生。\n饭后一小时内不宜训练。',
  pulmonary_training_tips: '坐直，吸满气后含住吹嘴。\n用力、均匀地一次吹完。',
  pulmonary_training_text: '肺活量是一次尽力吸气后，再尽力呼出的气体总量。\n每天测三次，取最高的一次。',
  pulmonary_training_video: video,
  breath_training_tips: '用鼻子慢慢吸气四秒，再用嘴呼气六秒。\n每组三十次。',
  breath_training_text: '呼吸训练锻炼膈肌，让每次呼吸更深、更省力。',
  // No video yet.
  breath_training_video: {},
}))

/** Who trains, by the mall's users: whoever isn't here yet is new. */
export const trainees = slice(
  () =>
    new Map<number, TrainingUser>([
      [
        demoPeople.shopper.user_id,
        {
          avatar_url: '/static/avatar/101.svg',
          nickname: '林小满',
          sex: '2',
          birthday: '1992-05-18',
          age: 34,
          height: 165,
          weight: 62,
          max_score_pulmonary: 3600,
          lung_number: 2850,
          score: 79,
          star: 4,
        },
      ],
    ]),
)

const unknown = { is_new: true, height: 0, weight: 0 }
answer(trainingApi.user, (_, visit) => visit.of(trainees).get(visit.user.user_id) ?? unknown)

answer(trainingApi.saveProfile, ({ age, height, weight, ...profile }, visit) => {
  const { user_id } = visit.user
  const measures = { age: Number(age), height: Number(height), weight: Number(weight) }
  const max_score_pulmonary = profile.sex === '1' ? 4800 : 3600
  const former = visit.of(trainees).get(user_id)
  visit.of(trainees).set(user_id, { max_score_pulmonary, ...former, ...profile, ...measures })
  return null
})

answer(trainingApi.saveDevice, () => null)

answer(trainingApi.goods, (page, visit) => {
  const { list, page_count } = paged(visit.of(catalogue).search({ keyword: '户外' }), page)
  const rows = list.map((goods) => goodsRow(goods, visit))
  return {
    list: rows.map(({ id, goods_name, cover_pic, price }) => ({ id, goods_name, cover_pic, price })),
    page_count,
  }
})
