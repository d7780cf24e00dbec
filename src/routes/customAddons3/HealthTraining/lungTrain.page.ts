import { h } from 'vue'
import { toast } from '@/platform/toast'
import { orLost } from '@/utils/server/failure'
import { LogPeriod, trainingApi } from './api'
import { DP_ID } from './frame'
import { guidedEntries, type Training } from './training'
import TrainingLog from './TrainingLog.vue'
import { withTabBar } from './withTabBar'

async function createLungRecord(lung_number: number) {
  await orLost(trainingApi.createLung({ lung_number }), '记录失败，请重试')
  toast('记录成功')
}

const training: Training = {
  title: '肺活训练',
  guidance: (config) => ({
    tips: config.pulmonary_training_tips,
    text: config.pulmonary_training_text,
    video: config.pulmonary_training_video,
  }),
  isGuided: guidedEntries.lung,
  async log(query) {
    const { list = [], total } = (await trainingApi.lungLog(query)) ?? {}
    return {
      columns: list.map(({ time_label, total_lung }) => ({ label: time_label, value: total_lung })),
      figures: [
        { title: '肺活量', value: total?.lung_number },
        { title: '满分值', value: total?.max_lung_number },
      ],
      change: total?.change_ratio,
      star: total?.star,
    }
  },
  periodOfAll: LogPeriod.day,
  reading: { point: DP_ID.LUNG_TRAINING, most: 15_000, save: createLungRecord },
}

export default withTabBar(() => h(TrainingLog, { training }))
