/*
 * Takes the server's configuration section apart and spreads it over the objects that use it. The
 * configuration data is emptied and given its defaults, and then a table of keys and setters
 * overwrites whatever the server has sent. Values that don't belong to the configuration data go
 * straight to the logger, the global data and several controllers. The order matters: defaults
 * come before the table, and the fallback for the review link comes after it.
 */
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/InitData/Sections/ConfigValue.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
// The parameter of a setter decides how its key is read: a bool as a truth, an int as a number and
// a string as a text. A key that the section lacks doesn't reach its setter. To add a value, add a
// line here, and a line in setDefaults too if a missing key must mean something definite.
constexpr ConfigValue values[] = {
    {"sf_map_check_enabled", &ConfigData::setIsSecondFarmCheckEnabled},
    {"show_version_desc", &ConfigData::setNotifyForSamllVersion},
    {"show_version_desc_level", &ConfigData::setLevelForNewVersionNoti},
    {"GuideStoryEnable", &ConfigData::setIsGuideStoryEnable},
    {"snow", &ConfigData::setIsSnowEnable},
    {"snow_acc", &ConfigData::setSnowAccEnabled},
    {"quickLoad", &ConfigData::setQuickLoad},
    {"texture_set", &ConfigData::setIsTextureSetEnable},
    {"map_editor_enable", &ConfigData::setIsMapEditorEnable},
    {"map_editor_unlock_level", &ConfigData::setMapEditorUnlockLevel},
    {"max_neighbor_limit", &ConfigData::setMaxNeighborLimit},
    {"neighbor_list_cache_expired_duration", &ConfigData::setNeighborListCacheExpiredDuration},
    {"neighbor_list_manually_cool_down_time", &ConfigData::setNeighborListManuallyCoolDown},
    {"chat_open", &ConfigData::setChatOpened},
    {"alipay_payment_callback_url", &ConfigData::setPaymentCallbackUrl},
    {"alipay_payment_callback_new_url", &ConfigData::setAlipayOrderGenUrl},
    {"alipay_payment_appid", &ConfigData::setPaymentAppId},
    {"alipay_notify_url", &ConfigData::setPaymentNotifyUrl},
    {"cn_mm_payment_callback_url", &ConfigData::setMMPaymentCallbackUrl},
    {"cn_mm_payment_appid", &ConfigData::setMMPaymentAppId},
    {"cn_mm_payment_enable", &ConfigData::setMMPaymentEnable},
    {"appservid", &ConfigData::setServerId},
    {"save_data_interval", &ConfigData::setSaveDataInterval},
    {"show_add_neighbor_dock_count_limit", &ConfigData::setshowAddNeighborDockCountLimit},
    {"post_merge_enabled", &ConfigData::setPostMergeEnabled},
    {"fb_app_id", &ConfigData::setFbAppId},
    {"feed_link", &ConfigData::setFeedLink},
    {"feed_image", &ConfigData::setFeedImage},
    {"fbinvite_link_url", &ConfigData::setInviteLink},
    {"fbinvite_image_url", &ConfigData::setInviteImgUrl},
    {"google_play_app_page_link", &ConfigData::setAppPageLink},
    {"google_play_app_review_link", &ConfigData::setAppReviewLink},
    {"max_retry_count", &ConfigData::setMaxRetryCount},
    {"pulling_back_days", &ConfigData::setPullingBackInactiveNeighborDays},
    {"pulling_back_days_red", &ConfigData::setPullingBackInactiveNeighborDaysRedHorn},
    {"max_pull_back_times", &ConfigData::setMaxPullBackTimes},
    {"showMysticalGift", &ConfigData::setIsShowMysticalGift},
    {"sell_unlock_level", &ConfigData::setSellUnlockLevels},
    {"warehouse_unlock_level", &ConfigData::setWarehouseUnlockLevel},
    {"automation_unlock_level", &ConfigData::setAutomationUnlockLevel},
    {"move_rotate_unlock_level", &ConfigData::setMoveRotateUnlockLevel},
    {"pre_load_policy", &ConfigData::setPreLoadPolicy},
    {"background_load_policy", &ConfigData::setBackgroudLoadPolicy},
    {"enable_power_notification", &ConfigData::setIsPowerNotificationEnabled},
    {"clear_queue_on_load_map", &ConfigData::setWillClearQueueWhenLoadMap},
    {"sample_resource_download_speed", &ConfigData::setWillSampleResourceDownloadSpeed},
    {"will_update_timestamp_on_queue_returned", &ConfigData::setWillUpdateTimestampOnQueueReturned},
    {"post_enable_switch", &ConfigData::setPostEnableEarlier},
    {"close_panel_click_anywhere", &ConfigData::setClosePanelClickAnywhere},
    {"capture_screen_enable", &ConfigData::setIsCaptureScreenEnabled},
    {"show_update_introduction", &ConfigData::setShowUpdateIntroduction},
    {"ask_send_notify_facebook", &ConfigData::setNotifyFacebookAskSendGifts},
    {"load_collision_check", &ConfigData::setLoadingCheckCollision},
    {"server_time_max_diff", &ConfigData::setServerTimeMaxDiff},
    {"disable_play_when_net_error", &ConfigData::setDisablePlayWhenNetError},
    {"invite_achieve_enable", &ConfigData::setisInviteAchievementEnable},
    {"config_first_run", &ConfigData::setConfigFirstRunEnabled},
    {"LoadCountPerFrame", &ConfigData::setLoadCountPerFrame},
    {"MinFreeDiskSpaceInMB", &ConfigData::setMinFreeDiskSpaceInMB},
    {"ios_mem_param", &ConfigData::setIOSCleanTexrtureParam},
    {"android_mem_param", &ConfigData::setAndroidCleanTexrtureParam},
    {"ios_mem_limit", &ConfigData::setIosMemoryLimitPercent},
    {"android_mem_limit", &ConfigData::setAndroidMemoryLimit},
    {"plist_to_textureset", &ConfigData::setPlistLoadToTextset},
    {"ios_tex_len", &ConfigData::setIosTextureSetBaseLen},
    {"android_tex_len", &ConfigData::setAndroidTextureSetBaseLen},
    {"render_mask", &ConfigData::setRenderMaskEnabled},
    {"opengpgs", &ConfigData::setOpenGPGS},
    {"record_interval", &ConfigData::setRecordTimeInterval},
    {"helpshift_enable", &ConfigData::setHelpShiftEnabled},
    {"check_exp", &ConfigData::setCheckExp},
    {"check_level", &ConfigData::setCheckLevel},
    {"clear_cache_enter_island", &ConfigData::setClearCacheInIsland},
    {"enable_polling_update", &ConfigData::setEnablePollingUpdate},
    {"enable_lightload_alert", &ConfigData::setEnableLightLoadAlert},
    {"enable_sf_lightload", &ConfigData::setEnableSFLightLoad},
    {"enable_screenshot_editor_text", &ConfigData::setEnableScreenShotEditorText},
    {"ad_api_url", &ConfigData::setAdApiUrl},
};

/// What a missing key means. Other values stay as they are.
void setDefaults(ConfigData& config)
{
    // These run before the table is read, so a value that was sent wins. Without "max_retry_count"
    // the count is 3; with 5 it becomes 5, and with 0 it becomes 0, since a key that is present
    // counts whatever its value.
    config.setIsSecondFarmCheckEnabled(true);
    config.setNotifyForSamllVersion(false);
    config.setLevelForNewVersionNoti(10);
    config.setFeedLink(FEED_LINK);
    config.setFeedImage(FEED_IMAGE);
    config.setAppPageLink(STORE_PAGE);
    config.setAppReviewLink(STORE_PAGE);
    config.setMaxRetryCount(3);
    config.setPullingBackInactiveNeighborDays(3);
    // The plain limit above is 3 days and this second one 14, each with a key of its own, so the
    // server can change one without the other.
    config.setPullingBackInactiveNeighborDaysRedHorn(14);
    config.setMaxPullBackTimes(10);
    config.setAdApiUrl(AD_SERVICE_URL);
}

void readLogSwitches(IDataObject* section)
{
    Zentik::Logger& logger = *getApp()->getDefaultLogger();
    // Debugging is switched on when the list names this application's category. No match leaves
    // the switch as it is; nothing here turns it off again.
    for (IDataObject* const category : DataElements(section->getObject("debug_platform")))
        if (category->getString() == getApp()->getAppContext()->getAppCategory())
            logger.setPlatformDebugEnabled(true);
    // The document numbers the categories from 1 and the logger from 0, so the key "3" sets
    // category 2. The mask is passed on as unsigned bits, which makes -1 a mask with all 32 bits
    // set.
    for (const auto [number, mask] : DataMembers(section->getObject("debug_switch")))
        logger.setAllowCategory(std::atoi(number) - 1, static_cast<uint32_t>(mask->getInt32(0)));
}

// Handles the values whose targets lie outside the configuration data. Those that go through apply
// keep their former value when the key is missing, so a later section without them changes
// nothing.
void readFeatureValues(IDataObject* section)
{
    GlobalData& global = *GlobalData::instance();
    constexpr int mostBlocks = 250; ///< in a row
    // Missing gives 30, and the result is held between 0 and 250: a sent 400 becomes 250 and -5
    // becomes 0.
    global.setMaxMapGridSize(std::clamp(section->getInt32("max_map_grid_size", 30), 0, mostBlocks));
    // Written on each pass, unlike the values below: without the key it goes back to 300, even if
    // an earlier section had set something else.
    global.setDiffBetweenTwoAlert(section->tryGetInt32("lightload_interval", 300));

    CNeighborController* const neighbors = controllers()->getNeighborController();
    // The type in the setter's signature picks the conversion here as well, so changing a
    // parameter from int to bool also changes how the document is read.
    apply(section, "random_players_max_count", neighbors, &CNeighborController::setRandomPlayersMaxCount);
    apply(section, "random_players_neighbor_count_limit", neighbors,
          &CNeighborController::setRandomPlayersNeighborCountLimit);
    apply(section, "to_prev_scene_back_from_neighbor", neighbors,
          &CNeighborController::setToPrevSceneWhenBackFromNeighbor);
    apply(section, "random_players_fetch_interval", neighbors, &CNeighborController::setRandomPlayersFetchInterval);
    apply(section, "unlock_level_drift_bottle", neighbors, &CNeighborController::setDriftBottleUnlockLevel);
    apply(section, "max_times_per_day_drift_bottle", neighbors, &CNeighborController::setDriftBottleDayTimesLimit);

    CQMResourceManager* const resources = getApp()->getResourceManager();
    apply(section, "pre_load_from_level", resources, &CQMResourceManager::setPreLoadFromLevel);
    apply(section, "pre_load_in_bg", resources, &CQMResourceManager::setPreLoadInBackground);
    apply(section, "pre_load_in_loading", resources, &CQMResourceManager::setPreLoadInLoading);
    apply(section, "check_contents_of_folder", resources, &CQMResourceManager::setCheckContentsOfFolder);

    apply(section, "ask_extra_permission_interval", controllers()->getSNSManager(),
          &CSNSManager::setAskExtraPermissionInterval);
    // 0 means the same as a missing key here, and the time already set stays.
    if (const int seconds = section->tryGetInt32("collect_deco_loadtime", 0))
        controllers()->getCollectableDecorationManager()->setLoadCleanPlayerIcoTime(seconds);
}
}

void GetInitData_MobileConfig::parse(IDataObject* section)
{
    ConfigData& config = *GlobalData::instance()->getConfigData();
    // Comes before the check of the section, so the old objects are removed even if the server has
    // sent no configuration. The defaults are set just for a section that is a dictionary.
    config.removeAllObjects();
    if (!section || !section->isDictionary())
        return;
    // Goes first, so the log switches already apply while the rest of the section is read.
    readLogSwitches(section);
    setDefaults(config);
    for (const ConfigValue& value : values)
        value.read(section, config);
    // Not part of the table because the server sends a number where the setter wants a truth: 0
    // turns it off, and 1 or 2 turns it on.
    if (section->hasKey("reload_task_detail"))
        config.setReloadTaskDetail(section->tryGetInt32("reload_task_detail", 0) != 0);
    // The default from setDefaults can be overwritten by a key that is present but has an empty
    // text. This check puts a usable link back in that case, and therefore has to follow the
    // table.
    if (config.getAppReviewLink().empty())
        config.setAppReviewLink(REVIEW_PAGE);
    readFeatureValues(section);
    // Comes last, when the single values of the section have already reached the configuration and
    // the controllers.
    parseDocuments(section);
}
