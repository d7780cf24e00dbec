import { defineResult } from '@/modules/result/defineResult'
import { realProofApi } from './api'
import { pages, resultOf } from './proof'

export default defineResult({
  title: '实名认证',
  load: () => realProofApi.proof(),
  result: (proof) =>
    resultOf(proof) ?? {
      look: 'waiting',
      title: '尚未认证',
      buttons: [{ name: '去认证', leads: pages.person }],
    },
})
