/*
 * Registers sample addresses for the card pages, one of them with the promoter's user id and one
 * opened as a newcomer.
 */
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

const folder = '/plugins2/Card'

sample(`${folder}/index`)
sample(`${folder}/index`, { card_id: 3, id: demoPeople.promoter.user_id })
sample(`${folder}/list`)
sample(`${folder}/my`, {}, { title: '名片中心' })
sample(`${folder}/my`, {}, { as: 'newcomer' })
sample(`${folder}/my/clue`)
sample(`${folder}/log`)
sample('/plugins/business-card/client/detail', { id: 212 })
