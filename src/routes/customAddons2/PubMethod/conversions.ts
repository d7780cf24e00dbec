/*
 * Asks which asset to convert and opens the form for it. The asset names come from the mall's
 * config or from defaults, and travel to the form in the query along with the kind of conversion.
 */
import { choose } from '@/platform/choice'
import { openPage } from '@/platform/pages'
import type { AssetNames } from './api'

export const points = '积分'

/**
 * An empty name counts as missing, which is why `||` is used and not `??`.
 */
export const namesOf = ({ grain_name, drinks_name }: AssetNames = {}) => ({
  grain: grain_name || '酒粮',
  drinks: drinks_name || '酒水',
})

/** Asks what is to be turned into what, and opens the page for it. */
export async function startConversion(config?: AssetNames) {
  const { grain, drinks } = namesOf(config)
  const chosen = await choose(
    [
      { text: `${points}转赠`, value: { modal_type: 'score', from: points, to: points } },
      { text: `${points}转${grain}`, value: { modal_type: 'balance', from: points, to: grain } },
      { text: `${drinks}转${grain}`, value: { modal_type: 'drinksGrains', from: drinks, to: grain } },
      { text: `${drinks}转${points}`, value: { modal_type: 'drinksScore', from: drinks, to: points } },
    ],
    { title: '选择转换方式' },
  )
  if (!chosen) return
  const { modal_type, from, to } = chosen
  const route =
    modal_type === 'score'
      ? '/plugins/pages/assets/balance/transferMoney'
      : '/customAddons2/PubMethod/pubMethodConvert/pubMethodConvert'
  // The convert page parses both names as JSON, so they have to be encoded here.
  openPage(route, { modal_type, name: JSON.stringify(from), changeName: JSON.stringify(to) })
}
