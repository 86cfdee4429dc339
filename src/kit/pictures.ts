// Each picture has its own constant, so that the built file of a page contains only the paths that the page uses.

export const assetsImagesOrluneArrowRightGrey = 'assets/images/orlune/arrow_right_grey.png';
export const assetsImagesOrluneBlackLocation = 'assets/images/orlune/black_location.png';
export const assetsImagesOrluneBlueLocation = 'assets/images/orlune/blue_location.png';
export const assetsImagesOrluneCancle = 'assets/images/orlune/cancle.png';
export const assetsImagesOrluneCancleIcon = 'assets/images/orlune/cancle_icon.png';
export const assetsImagesOrluneChenggong = 'assets/images/orlune/chenggong.png';
export const assetsImagesOrluneDianzan = 'assets/images/orlune/dianzan.png';
export const assetsImagesOrluneDownload = 'assets/images/orlune/download.png';
export const assetsImagesOrluneEmptyView = 'assets/images/orlune/empty_view.png';
export const assetsImagesOrluneFloatingCartIcon = 'assets/images/orlune/floatingCartIcon.png';
export const assetsImagesOrluneGetPic = 'assets/images/orlune/get_pic.png';
export const assetsImagesOrluneGuanzhu = 'assets/images/orlune/guanzhu.png';
export const assetsImagesOrluneHexiaoma = 'assets/images/orlune/hexiaoma.png';
export const assetsImagesOrluneHome = 'assets/images/orlune/home.png';
export const assetsImagesOrluneIconCardSelected = 'assets/images/orlune/icon_card_selected.png';
export const assetsImagesOrluneIconCardUnselected = 'assets/images/orlune/icon_card_unselected.png';
export const assetsImagesOrluneIconGoldCon = 'assets/images/orlune/icon_gold_con.png';
export const assetsImagesOrluneIconJia = 'assets/images/orlune/icon_jia.png';
export const assetsImagesOrluneIconJian = 'assets/images/orlune/icon_jian.png';
export const assetsImagesOrluneIconXiaofeijilu = 'assets/images/orlune/icon_xiaofeijilu.png';
export const assetsImagesOrluneKeshiIcon = 'assets/images/orlune/keshi_icon.png';
export const assetsImagesOrluneLifeZone = 'assets/images/orlune/life_zone.png';
export const assetsImagesOrluneLifeZoneChwl = 'assets/images/orlune/life_zone_chwl.png';
export const assetsImagesOrluneLifeZoneDropDown = 'assets/images/orlune/life_zone_drop_down.png';
export const assetsImagesOrluneLifeZoneLocation = 'assets/images/orlune/life_zone_location.png';
export const assetsImagesOrluneLifeZoneSearch = 'assets/images/orlune/life_zone_search.png';
export const assetsImagesOrluneLifeZoneSmallLocation = 'assets/images/orlune/life_zone_small_location.png';
export const assetsImagesOrluneLingdang = 'assets/images/orlune/lingdang.png';
export const assetsImagesOrluneManageFinaces = 'assets/images/orlune/manage_finaces.png';
export const assetsImagesOrluneMine = 'assets/images/orlune/mine.png';
export const assetsImagesOrluneMoneyPackage = 'assets/images/orlune/money_package.png';
export const assetsImagesOrluneOlSeckillIcon = 'assets/images/orlune/ol_seckill_icon.png';
export const assetsImagesOrluneOlSeckillIcon2 = 'assets/images/orlune/ol_seckill_icon2.png';
export const assetsImagesOrluneOlms = 'assets/images/orlune/olms.png';
export const assetsImagesOrluneOrderStoreIcon = 'assets/images/orlune/order_store_icon.png';
export const assetsImagesOrluneQrCode = 'assets/images/orlune/qr_code.png';
export const assetsImagesOrluneSaoyisaoBlue = 'assets/images/orlune/saoyisao_blue.png';
export const assetsImagesOrluneSaoyisaoGrey = 'assets/images/orlune/saoyisao_grey.png';
export const assetsImagesOrluneSeckillCarIcon = 'assets/images/orlune/seckill_car_icon.png';
export const assetsImagesOrluneSeckillTitle1 = 'assets/images/orlune/seckill_title1.png';
export const assetsImagesOrluneSeckillTitle2 = 'assets/images/orlune/seckill_title2.png';
export const assetsImagesOrluneShibai = 'assets/images/orlune/shibai.png';
export const assetsImagesOrluneShnagquan = 'assets/images/orlune/shnagquan.png';
export const assetsImagesOrluneShop = 'assets/images/orlune/shop.png';
export const assetsImagesOrluneShopManager = 'assets/images/orlune/shop_manager.png';
export const assetsImagesOrluneShoukuanma = 'assets/images/orlune/shoukuanma.png';
export const assetsImagesOrluneShoukuanmaGrey = 'assets/images/orlune/shoukuanma_grey.png';
export const assetsImagesOrluneUnGuanzhu = 'assets/images/orlune/un_guanzhu.png';
export const assetsImagesOrluneXiaofei = 'assets/images/orlune/xiaofei.png';

export const assetsImagesOrluneOLMallCategoryIcon = 'assets/images/orlune/OLMall/category_icon.png';
export const assetsImagesOrluneOLMallSearchIcon = 'assets/images/orlune/OLMall/search_icon.png';
export const assetsImagesOrluneOLMallSortDown = 'assets/images/orlune/OLMall/sort_down.png';
export const assetsImagesOrluneOLMallSortUp = 'assets/images/orlune/OLMall/sort_up.png';

export const assetsImagesOrluneMineAbout = 'assets/images/orlune/mine/about.png';
export const assetsImagesOrluneMineAddress = 'assets/images/orlune/mine/address.png';
export const assetsImagesOrluneMineAwaitUse = 'assets/images/orlune/mine/await_use.png';
export const assetsImagesOrluneMineBankCard = 'assets/images/orlune/mine/bank_card.png';
export const assetsImagesOrluneMineCalWe = 'assets/images/orlune/mine/cal_we.png';
export const assetsImagesOrluneMineCardTuijian = 'assets/images/orlune/mine/card_tuijian.png';
export const assetsImagesOrluneMineCollection = 'assets/images/orlune/mine/collection.png';
export const assetsImagesOrluneMineComment = 'assets/images/orlune/mine/comment.png';
export const assetsImagesOrluneMineDaifah = 'assets/images/orlune/mine/daifah.png';
export const assetsImagesOrluneMineDaifuk = 'assets/images/orlune/mine/daifuk.png';
export const assetsImagesOrluneMineDaishouh = 'assets/images/orlune/mine/daishouh.png';
export const assetsImagesOrluneMineHelpIcon = 'assets/images/orlune/mine/help_icon.png';
export const assetsImagesOrluneMineHistory = 'assets/images/orlune/mine/history.png';
export const assetsImagesOrluneMineLogout = 'assets/images/orlune/mine/logout.png';
export const assetsImagesOrluneMinePhoneNum = 'assets/images/orlune/mine/phone_num.png';
export const assetsImagesOrluneMineQuan = 'assets/images/orlune/mine/quan.png';
export const assetsImagesOrluneMineSafe = 'assets/images/orlune/mine/safe.png';
export const assetsImagesOrluneMineShopCart = 'assets/images/orlune/mine/shop_cart.png';
export const assetsImagesOrluneMineTuihuanh = 'assets/images/orlune/mine/tuihuanh.png';
export const assetsImagesOrluneMineUserFeedback = 'assets/images/orlune/mine/userFeedback.png';
export const assetsImagesOrluneMineVipIcon = 'assets/images/orlune/mine/vip_icon.png';
export const assetsImagesOrluneMineXiaoxi = 'assets/images/orlune/mine/xiaoxi.png';
export const assetsImagesOrluneMineYiwanc = 'assets/images/orlune/mine/yiwanc.png';
export const assetsImagesOrluneMineYshix = 'assets/images/orlune/mine/yshix.png';

export const assetsImagesOrluneOrderBackImg = 'assets/images/orlune/order/backImg.png';
export const assetsImagesOrluneOrderDone = 'assets/images/orlune/order/done.png';
export const assetsImagesOrluneOrderOut = 'assets/images/orlune/order/out.png';
export const assetsImagesOrluneOrderRefund = 'assets/images/orlune/order/refund.png';
export const assetsImagesOrluneOrderReturnGoods = 'assets/images/orlune/order/return_goods.png';
export const assetsImagesOrluneOrderTime = 'assets/images/orlune/order/time.png';
export const assetsImagesOrluneOrderWarning = 'assets/images/orlune/order/warning.png';
export const assetsImagesOrluneOrderWate = 'assets/images/orlune/order/wate.png';

export const assetsImagesIconQorbixBonusDetailBg = 'assets/images/icon/qorbix/bonus_detail_bg.png';
export const assetsImagesIconQorbixBonusDetailBottomBg =
  'assets/images/icon/qorbix/bonus_detail_bottom_bg.png';
export const assetsImagesIconQorbixBonusTypeAllowUse = 'assets/images/icon/qorbix/bonus_type_allow_use.png';
export const assetsImagesIconQorbixBonusTypeExpired = 'assets/images/icon/qorbix/bonus_type_expired.png';
export const assetsImagesIconQorbixBonusTypeIsUsed = 'assets/images/icon/qorbix/bonus_type_isUsed.png';
export const assetsImagesIconQorbixBonusTypeUsed = 'assets/images/icon/qorbix/bonus_type_used.png';
export const assetsImagesIconQorbixIconClose = 'assets/images/icon/qorbix/icon_close.png';
export const assetsImagesIconQorbixIconCollectionStar = 'assets/images/icon/qorbix/icon_collection_star.png';
export const assetsImagesIconQorbixIconCollectionStarDisabled =
  'assets/images/icon/qorbix/icon_collection_star_disabled.png';
export const assetsImagesIconQorbixIconDelete = 'assets/images/icon/qorbix/icon_delete.png';
export const assetsImagesIconQorbixIconGoodsVideoplayerPlay =
  'assets/images/icon/qorbix/icon_goods_videoplayer_play.png';
export const assetsImagesIconQorbixIconHeaderRightArrow =
  'assets/images/icon/qorbix/icon_header_right_arrow.png';
export const assetsImagesIconQorbixIconNewCustomerAd = 'assets/images/icon/qorbix/icon_new_customer_ad.png';
export const assetsImagesIconQorbixIconNotAvatarProfile =
  'assets/images/icon/qorbix/icon_not_avatar_profile.png';
export const assetsImagesIconQorbixIconNotLoginProfile =
  'assets/images/icon/qorbix/icon_not_login_profile.png';
export const assetsImagesIconQorbixIconPresentcardReceiveInput =
  'assets/images/icon/qorbix/icon_presentcard_receive_input.png';
export const assetsImagesIconQorbixIconQorbixAdClose = 'assets/images/icon/qorbix/icon_qorbix_ad_close.png';
export const assetsImagesIconQorbixIconQorbixBrandStreetDetailBackgroudPlaceholder =
  'assets/images/icon/qorbix/icon_qorbix_brandStreet_detailBackgroudPlaceholder.png';
export const assetsImagesIconQorbixIconQorbixCashCardExpired =
  'assets/images/icon/qorbix/icon_qorbix_cashCard_expired.png';
export const assetsImagesIconQorbixIconQorbixCashCardGoBinding =
  'assets/images/icon/qorbix/icon_qorbix_cashCard_goBinding.png';
export const assetsImagesIconQorbixIconQorbixCashCardShowRechargeRecord =
  'assets/images/icon/qorbix/icon_qorbix_cashCard_showRechargeRecord.png';
export const assetsImagesIconQorbixIconQorbixCashCardStampExpire =
  'assets/images/icon/qorbix/icon_qorbix_cashCard_stamp_expire.png';
export const assetsImagesIconQorbixIconQorbixCashCardStampRunout =
  'assets/images/icon/qorbix/icon_qorbix_cashCard_stamp_runout.png';
export const assetsImagesIconQorbixIconQorbixCouponCenterAd =
  'assets/images/icon/qorbix/icon_qorbix_coupon_center_ad.png';
export const assetsImagesIconQorbixIconQorbixCouponClaimed =
  'assets/images/icon/qorbix/icon_qorbix_coupon_claimed.png';
export const assetsImagesIconQorbixIconQorbixCouponNavigationOne =
  'assets/images/icon/qorbix/icon_qorbix_coupon_navigationOne.png';
export const assetsImagesIconQorbixIconQorbixCouponNavigationThree =
  'assets/images/icon/qorbix/icon_qorbix_coupon_navigationThree.png';
export const assetsImagesIconQorbixIconQorbixCouponNavigationTwo =
  'assets/images/icon/qorbix/icon_qorbix_coupon_navigationTwo.png';
export const assetsImagesIconQorbixIconQorbixPlaceholderLarge =
  'assets/images/icon/qorbix/icon_qorbix_placeholder_large.png';
export const assetsImagesIconQorbixIconQorbixPlaceholderRect =
  'assets/images/icon/qorbix/icon_qorbix_placeholder_rect.png';
export const assetsImagesIconQorbixIconSearchNavigation =
  'assets/images/icon/qorbix/icon_search_navigation.png';
export const assetsImagesIconQorbixIconShareClipboard = 'assets/images/icon/qorbix/icon_share_clipboard.png';
export const assetsImagesIconQorbixIconShareWechat = 'assets/images/icon/qorbix/icon_share_wechat.png';
export const assetsImagesIconQorbixIconShareWechatTimeline =
  'assets/images/icon/qorbix/icon_share_wechat_timeline.png';
export const assetsImagesIconQorbixIconShoppingCart = 'assets/images/icon/qorbix/icon_shopping_cart.png';
export const assetsImagesIconQorbixIconTopicDetailTopicTpye =
  'assets/images/icon/qorbix/icon_topic_detail_topic_tpye.png';
export const assetsImagesIconQorbixIconUserCollect = 'assets/images/icon/qorbix/icon_user_collect.png';
export const assetsImagesIconQorbixIconVideoFullscreen =
  'assets/images/icon/qorbix/icon_video_fullscreen.png';
export const assetsImagesIconQorbixIconVideoShare = 'assets/images/icon/qorbix/icon_video_share.png';

export const assetsImagesIconQorbixNormalIconNoData = 'assets/images/icon/qorbix/normal/icon_no_data.png';
export const assetsImagesIconQorbixNormalIconPresentcardGoodsListAddress =
  'assets/images/icon/qorbix/normal/icon_presentcard_goodsList_address.png';
export const assetsImagesIconQorbixNormalIconPresentcardGoodsListSelect =
  'assets/images/icon/qorbix/normal/icon_presentcard_goodsList_select.png';
export const assetsImagesIconQorbixNormalIconPresentcardHeader =
  'assets/images/icon/qorbix/normal/icon_presentcard_header.png';
export const assetsImagesIconQorbixNormalIconPresentcardReceiveBackground =
  'assets/images/icon/qorbix/normal/icon_presentcard_receive_background.png';
export const assetsImagesIconQorbixNormalIconPresentcardReceiveBox =
  'assets/images/icon/qorbix/normal/icon_presentcard_receive_box.png';
export const assetsImagesIconQorbixNormalIconPresentcardReceiveTitle =
  'assets/images/icon/qorbix/normal/icon_presentcard_receive_title.png';
export const assetsImagesIconQorbixNormalIconQorbixCashCardAlertBackground =
  'assets/images/icon/qorbix/normal/icon_qorbix_cashCard_alert_background.png';
export const assetsImagesIconQorbixNormalIconQorbixCashCardBackground =
  'assets/images/icon/qorbix/normal/icon_qorbix_cashCard_background.png';
export const assetsImagesIconQorbixNormalIconQorbixCashCardDisableBackground =
  'assets/images/icon/qorbix/normal/icon_qorbix_cashCard_disable_background.png';
export const assetsImagesIconQorbixNormalIconQorbixCashCardLetter =
  'assets/images/icon/qorbix/normal/icon_qorbix_cashCard_letter.png';
export const assetsImagesIconQorbixNormalIconQorbixFeedback =
  'assets/images/icon/qorbix/normal/icon_qorbix_feedback.png';
export const assetsImagesIconQorbixNormalIconSelected = 'assets/images/icon/qorbix/normal/icon_selected.png';

export const assetsImagesIconB2cHomeJianguxn = 'assets/images/icon/b2c/home/jianguxn.png';
export const assetsImagesIconB2cHomeJiantuo = 'assets/images/icon/b2c/home/jiantuo.png';
export const assetsImagesIconB2cHomeSnacks = 'assets/images/icon/b2c/home/snacks.png';
export const assetsImagesIconB2cHomeShuma = 'assets/images/icon/b2c/home/shuma.png';
export const assetsImagesIconB2cHomeTejiaoo = 'assets/images/icon/b2c/home/tejiaoo.png';
export const assetsImagesIconB2cHomeXiarimmd = 'assets/images/icon/b2c/home/xiarimmd.webp';
export const assetsImagesIconB2cHomeZhehkou = 'assets/images/icon/b2c/home/zhehkou.png';

export const assetsImagesIconZupoBejing = 'assets/images/icon/zupo/bejing.png';
export const assetsImagesIconZupoBgTopImg = 'assets/images/icon/zupo/bg_top_img.png';
export const assetsImagesIconZupoBianjiaidi = 'assets/images/icon/zupo/bianjiaidi.png';
export const assetsImagesIconZupoDingdnanh = 'assets/images/icon/zupo/dingdnanh.png';
export const assetsImagesIconZupoGreyArrowDown = 'assets/images/icon/zupo/grey_arrow_down.png';
export const assetsImagesIconZupoGreyArrowTop = 'assets/images/icon/zupo/grey_arrow_top.png';
export const assetsImagesIconZupoIconCnacel = 'assets/images/icon/zupo/icon_cnacel.png';
export const assetsImagesIconZupoIconFailt = 'assets/images/icon/zupo/icon_failt.png';
export const assetsImagesIconZupoIconGo = 'assets/images/icon/zupo/icon_go.png';
export const assetsImagesIconZupoIconHengzhishu = 'assets/images/icon/zupo/icon_hengzhishu.png';
export const assetsImagesIconZupoIconMyClassTimeBg = 'assets/images/icon/zupo/icon_my_class_time_bg.png';
export const assetsImagesIconZupoIconPutongPrice = 'assets/images/icon/zupo/icon_putong_price.png';
export const assetsImagesIconZupoIconShengjijiangli = 'assets/images/icon/zupo/icon_shengjijiangli.png';
export const assetsImagesIconZupoIconTuiguangjiangli = 'assets/images/icon/zupo/icon_tuiguangjiangli.png';
export const assetsImagesIconZupoIconVipPrice = 'assets/images/icon/zupo/icon_vip_price.png';
export const assetsImagesIconZupoIconYiwuyiwu = 'assets/images/icon/zupo/icon_yiwuyiwu.png';
export const assetsImagesIconZupoJianiquq = 'assets/images/icon/zupo/jianiquq.png';
export const assetsImagesIconZupoJianuqkeyt = 'assets/images/icon/zupo/jianuqkeyt.png';
export const assetsImagesIconZupoJinbiei2 = 'assets/images/icon/zupo/jinbiei2.png';
export const assetsImagesIconZupoJinbiidid = 'assets/images/icon/zupo/jinbiidid.png';
export const assetsImagesIconZupoJinsbii3 = 'assets/images/icon/zupo/jinsbii3.png';
export const assetsImagesIconZupoLoogogng = 'assets/images/icon/zupo/loogogng.png';
export const assetsImagesIconZupoLooogsyis = 'assets/images/icon/zupo/looogsyis.png';
export const assetsImagesIconZupoQueixngye = 'assets/images/icon/zupo/queixngye.png';
export const assetsImagesIconZupoRedArrowDown = 'assets/images/icon/zupo/red_arrow_down.png';
export const assetsImagesIconZupoRedArrowTop = 'assets/images/icon/zupo/red_arrow_top.png';
export const assetsImagesIconZupoSearchIcShutdown = 'assets/images/icon/zupo/search_ic_shutdown.png';
export const assetsImagesIconZupoShangc = 'assets/images/icon/zupo/shangc.png';
export const assetsImagesIconZupoShangcBg = 'assets/images/icon/zupo/shangc_bg.png';
export const assetsImagesIconZupoShanhcuc = 'assets/images/icon/zupo/shanhcuc.png';
export const assetsImagesIconZupoShijiani = 'assets/images/icon/zupo/shijiani.png';
export const assetsImagesIconZupoShoelog = 'assets/images/icon/zupo/shoelog.png';
export const assetsImagesIconZupoSousouos = 'assets/images/icon/zupo/sousouos.png';
export const assetsImagesIconZupoSousouosBlack = 'assets/images/icon/zupo/sousouos_black.png';
export const assetsImagesIconZupoTessor = 'assets/images/icon/zupo/tessor.png';
export const assetsImagesIconZupoTianijia = 'assets/images/icon/zupo/tianijia.png';
export const assetsImagesIconZupoTinajijeia = 'assets/images/icon/zupo/tinajijeia.png';
export const assetsImagesIconZupoVipUserMenuBg = 'assets/images/icon/zupo/vip_user_menu_bg.png';
export const assetsImagesIconZupoXiiaiduid = 'assets/images/icon/zupo/xiiaiduid.png';
export const assetsImagesIconZupoXijianquq = 'assets/images/icon/zupo/xijianquq.png';
export const assetsImagesIconZupoYouzhuan = 'assets/images/icon/zupo/youzhuan.png';
export const assetsImagesIconZupoZuohaua = 'assets/images/icon/zupo/zuohaua.png';
