import { h } from 'vue'
import { trainingApi } from './api'
import { guidedEntries, type Training } from './training'
import TrainingLog from './TrainingLog.vue'
import { withTabBar } from './withTabBar'

const training: Training = {
  title: '呼吸训练',
  guidance: (config) => ({
    tips: config.breath_training_tips,
    text: config.breath_training_text,
    video: config.breath_training_video,
  }),
  isGuided: guidedEntries.breath,
  async log(query) {
    const { list = [], total } = (await trainingApi.breathLog(query)) ?? {}
    return {
      columns: list.map(({ time_label, total_breath }) => ({ label: time_label, value: total_breath })),
      figures: [
        { title: '平均呼气量', value: total?.avg_breath },
        { title: '总呼气量', value: total?.total_breath },
      ],
      change: total?.change_ratio,
    }
  },
  note: '30次/组',
}

export default withTabBar(() => h(TrainingLog, { training }))
