/*
 * Takes pictures of whatever a function draws, in particular of the farm, and passes them on to
 * the social network. The photo panel and the share delegate both build on it, and both have to
 * handle a null picture and the three kinds of answer to a share.
 */
#include "Game/Photos/FarmPicture.h"

#include "Engine/Render/RenderTexture.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Tracking/CTrackingService.h"

// The function runs before this returns, so it may use the caller's locals. With a window of 960
// by 640, a width of 0 and a height of 300 give a picture of 960 by 300.
engine::RenderTexture* photograph(const std::function<void()>& draw, int width, int height)
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    engine::RenderTexture* const picture = engine::RenderTexture::create(
        width ? width : static_cast<int>(window.width), height ? height : static_cast<int>(window.height));
    if (!picture)
        return nullptr;
    picture->begin();
    draw();
    picture->end();
    getApp()->getTrackingService()->fire("capture_screen", 1);
    return picture;
}

void drawFarm()
{
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    // The flag must be set for this one visit only, or ordinary drawing would also count as
    // capturing.
    AreaBase::capturingScreen(true);
    camera->visit();
    AreaBase::capturingScreen(false);
}

int sharePicture(const std::string& message, engine::Image* picture)
{
    // Counted before the network answers, so failed attempts are included.
    getApp()->getTrackingService()->fire("share_screen_shot", 1);
    const std::string& link = GlobalData::instance()->getConfigData()->getFeedLink();
    return controllers()->getSNSManager()->shareImage(message, link, picture);
}

void warnOfFailedShare()
{
    showFarmTip(Zentik::localized("fb_share_warning"));
}
