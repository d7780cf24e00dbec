import decorateBargainGoods from './blocks/decorateBargainGoods.vue'
import decorateBrandFood from './blocks/decorateBrandFood.vue'
import decorateBrevane from './blocks/decorateBrevane.vue'
import decorateCarSearch from './blocks/decorateCarSearch.vue'
import decorateCommissionInfo from './blocks/decorateCommissionInfo.vue'
import decorateCommodityGroupTab from './blocks/decorateCommodityGroupTab.vue'
import decorateCommodityLeaseGoods from './blocks/decorateCommodityLeaseGoods.vue'
import decorateCommodityReserveGroup from './blocks/decorateCommodityReserveGroup.vue'
import decorateCourse from './blocks/decorateCourse.vue'
import decorateFollowOfficial from './blocks/decorateFollowOfficial.vue'
import decorateGiftGoods from './blocks/decorateGiftGoods.vue'
import decorateGraphicDetails from './blocks/decorateGraphicDetails.vue'
import decorateGroupGoods from './blocks/decorateGroupGoods.vue'
import decorateGroupGoodsEarnest from './blocks/decorateGroupGoodsEarnest.vue'
import decorateImgAdSwiper from './blocks/decorateImgAdSwiper.vue'
import decorateImgButtonGroup from './blocks/decorateImgButtonGroup.vue'
import decorateLive from './blocks/decorateLive.vue'
import decorateLuckDraw from './blocks/decorateLuckDraw.vue'
import decorateLuckyGroup from './blocks/decorateLuckyGroup.vue'
import decorateMicroTheme from './blocks/decorateMicroTheme.vue'
import decorateMorvathImgAd from './blocks/decorateMorvathImgAd.vue'
import decorateNotesArticles from './blocks/decorateNotesArticles.vue'
import decorateOrderBroadcast from './blocks/decorateOrderBroadcast.vue'
import decorateOrderMultiBroadcast from './blocks/decorateOrderMultiBroadcast.vue'
import decoratePelindorGoods from './blocks/decoratePelindorGoods.vue'
import decoratePublicRanking from './blocks/decoratePublicRanking.vue'
import decorateQuillonAd from './blocks/decorateQuillonAd.vue'
import decorateRubikCube from './blocks/decorateRubikCube.vue'
import decorateSarvelleImgAd from './blocks/decorateSarvelleImgAd.vue'
import decorateScoreGoodsList from './blocks/decorateScoreGoodsList.vue'
import decorateScoreSecondaryCard from './blocks/decorateScoreSecondaryCard.vue'
import decorateSecondaryCard from './blocks/decorateSecondaryCard.vue'
import decorateSeckill from './blocks/decorateSeckill.vue'
import decorateServiceEntry from './blocks/decorateServiceEntry.vue'
import decorateStoreBestSellers from './blocks/decorateStoreBestSellers.vue'
import decorateStoreCateRecommend from './blocks/decorateStoreCateRecommend.vue'
import decorateStoreCommentStoreList from './blocks/decorateStoreCommentStoreList.vue'
import decorateStoreCommodityClassifyList from './blocks/decorateStoreCommodityClassifyList.vue'
import decorateStoreCommodityGroup from './blocks/decorateStoreCommodityGroup.vue'
import decorateStoreCoupons from './blocks/decorateStoreCoupons.vue'
import decorateStoreExcellentList from './blocks/decorateStoreExcellentList.vue'
import decorateStoreList from './blocks/decorateStoreList.vue'
import decorateSubscribeGoods from './blocks/decorateSubscribeGoods.vue'
import decorateSuperFission from './blocks/decorateSuperFission.vue'
import decorateTongueDiagnosis from './blocks/decorateTongueDiagnosis.vue'
import decorateVideo from './blocks/decorateVideo.vue'
import decorateWelfareProject from './blocks/decorateWelfareProject.vue'
import diyBgMusic from './blocks/diyBgMusic.vue'
import diyPosition from './blocks/diyPosition.vue'
import diyScrollNav from './blocks/diyScrollNav.vue'
import diyShopCateRecomment from './blocks/diyShopCateRecomment.vue'

/**
 * Type to component. A type is the component's name without its prefix in kebab case, unless the page editor has
 * another text for it; several texts may name one component.
 */
export const furtherBlocks = {
  'bargain-goods': decorateBargainGoods,
  'bg-music': diyBgMusic,
  'brand-food': decorateBrandFood,
  brevane: decorateBrevane,
  'car-search': decorateCarSearch,
  'clock-in': decorateServiceEntry,
  'cloud-shop': decorateServiceEntry,
  'commission-info': decorateCommissionInfo,
  'commodity-group-tab': decorateCommodityGroupTab,
  'commodity-lease-goods': decorateCommodityLeaseGoods,
  'commodity-reserve-group': decorateCommodityReserveGroup,
  course: decorateCourse,
  'follow-official': decorateFollowOfficial,
  'gift-goods': decorateGiftGoods,
  'graphic-details': decorateGraphicDetails,
  'group-goods': decorateGroupGoods,
  'group-goods-copy': decorateGroupGoods,
  'img-ad-swiper': decorateImgAdSwiper,
  'img-button-group': decorateImgButtonGroup,
  live: decorateLive,
  'luck-draw': decorateLuckDraw,
  'lucky-group': decorateLuckyGroup,
  mch: decorateStoreCommentStoreList,
  'micro-theme': decorateMicroTheme,
  'morvath-img-ad': decorateMorvathImgAd,
  'notes-articles': decorateNotesArticles,
  'operation-center': decorateServiceEntry,
  'order-broadcast': decorateOrderBroadcast,
  'order-multi-broadcast': decorateOrderMultiBroadcast,
  'pelindor-store-goods': decoratePelindorGoods,
  position: diyPosition,
  'presale-goods': decorateGroupGoodsEarnest,
  'public-ranking': decoratePublicRanking,
  'quillon-ad': decorateQuillonAd,
  'rubik-cube': decorateRubikCube,
  'sarvelle-img-ad': decorateSarvelleImgAd,
  'score-list': decorateScoreGoodsList,
  'score-secondary-card': decorateScoreSecondaryCard,
  'scroll-nav': diyScrollNav,
  seckill: decorateSeckill,
  'secondary-card': decorateSecondaryCard,
  'shop-cate-recomment': diyShopCateRecomment,
  store: decorateStoreList,
  'store-best-sellers': decorateStoreBestSellers,
  'store-cate-recommend': decorateStoreCateRecommend,
  'store-commodity-classify-list': decorateStoreCommodityClassifyList,
  'store-commodity-group': decorateStoreCommodityGroup,
  'store-coupons': decorateStoreCoupons,
  'store-excellent-list': decorateStoreExcellentList,
  'store-prioritizing': decorateStoreList,
  'subscribe-goods': decorateSubscribeGoods,
  'super-fission': decorateSuperFission,
  'tongue-diagnosis': decorateTongueDiagnosis,
  video: decorateVideo,
  'welfare-project': decorateWelfareProject,
}
