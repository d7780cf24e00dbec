/** Above the numbers of all goods: who takes one for the other finds nothing. */
const firstCampaign = 5000

/** Each goods is in one campaign of each kind. */
export const campaignId = (goodsId: number) => firstCampaign + goodsId
export const goodsOfCampaign = (id: number | string) => Number(id) - firstCampaign
