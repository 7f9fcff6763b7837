/*
 * Asks the ad service for the picture of one site and copies the answer into the ImageAdContext
 * held by AdCenter. process fills the context completely before it calls showImageAd; an answer
 * without an ad or a layout leaves it untouched.
 */
#include "Game/Offers/Ads/GetAdImageConfig.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"

GetAdImageConfig::GetAdImageConfig(const char* site)
{
    initWithUrl(GlobalData::instance()->getConfigData()->getAdApiUrl());
    setRequestType("getImageAdConfig");
    addEntry("site", site);
}

void GetAdImageConfig::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const layout = root && root->getBool("has_ad", false) ? root->getObject("d_layout") : nullptr;
    if (!layout || !layout->isDictionary())
        return;
    // It names a file of the device.
    const std::string postfix = QMUtils::getScreenPostfixForAd();
    // The postfix chooses the variant for this screen: "_a" would read image_file_name_a here and
    // image_url_a below.
    const std::string file = layout->getString(("image_file_name" + postfix).c_str(), "");
    if (file.find('/') != file.npos || file == "..")
        return;

    ImageAdContext& ad = *AdCenter::instance()->getImageAdContext();
    ad.setIsAvailable(true);
    // The tracking addresses keep their earlier values when the answer lacks them, while the
    // fields from the layout fall back to empty or 0.
    if (root->hasKey("view_track_url"))
        ad.setViewTrackUrl(root->getString("view_track_url", ""));
    if (root->hasKey("click_track_url"))
        ad.setClickTrackUrl(root->getString("click_track_url", ""));
    ad.setLinkUrl(layout->getString("link_url", ""));
    ad.setImageUrl(layout->getString(("image_url" + postfix).c_str(), ""));
    ad.setImageFile(file);
    ad.setShowDuration(layout->tryGetInt32("show_duration", 0));
    ad.setStartLevel(layout->tryGetInt32("player_level", 0));
    ad.setMaxShowTimesPerDay(layout->tryGetInt32("max_show_times_per_day", 0));
    ad.setMinShowInterval(layout->tryGetInt32("min_show_interval", 0));
    ad.setPaidUserLimit(layout->tryGetInt32("paid_user_limit", 0));
    AdCenter::instance()->showImageAd();
}
