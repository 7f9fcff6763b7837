/*
 * Feeds a share panel its icons and captions and does the sharing when one of its buttons is
 * pressed. The first button sends a picture to the messenger, the second posts a picture or a
 * link, depending on m_type. A picture that wasn't given is taken from the farm at the first press
 * that needs it and then kept. A post is answered at once or later by a signal that leads to
 * onShareToFb, and success closes the panel through closeOwner.
 */
#include "Game/Photos/CSharePanelDelegate.h"

#include "Engine/Render/Image.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Photos/FarmPicture.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Tracking/CTrackingService.h"

CSharePanelDelegate::CSharePanelDelegate(engine::Image* image, const char* message)
    : m_image(image), m_message(message ? message : "")
{
}

CSharePanelDelegate::CSharePanelDelegate(SHARETYPE type) : m_type(type) {}

CSharePanelDelegate::CSharePanelDelegate(const std::string& title, const std::string& text, const std::string& link,
                                         const std::string& picture, const std::string& extra)
    : m_type(SHARETYPE_LINK), m_title(title), m_text(text), m_link(link), m_picture(picture), m_extra(extra)
{
}

CSharePanelDelegate::~CSharePanelDelegate() = default;

void CSharePanelDelegate::captureScreen(engine::Node* node)
{
    // Without the farm's layer drawFarm draws nothing and the picture would come out empty, so
    // m_image is left as it was.
    if (!node && !GameScene::sharedInstance()->getPanZoomLayer())
        return;
    engine::RenderTexture* const picture = photograph(
        [node]
        {
            if (node)
                node->visit();
            else
                drawFarm();
        });
    if (picture)
        m_image = engine::Ref<engine::Image>::adopt(picture->newImage());
}

engine::Image* CSharePanelDelegate::getOrTakeImage()
{
    // The result can still be null, without a farm or when no picture could be made, so both
    // buttons test it.
    if (!m_image)
        captureScreen(nullptr);
    return m_image;
}

// What the panel shows

engine::Sprite* CSharePanelDelegate::getFirstIcon()
{
    // getSecondIcon loads no sheet itself. The one loaded here stays until onCleanup.
    getApp()->getTextureManager()->loadTextureSheet("neighbourAddDock.plist");
    return getApp()->getTextureManager()->spriteWithFrameNameSafe("neighbours_facebook1.png");
}

engine::Sprite* CSharePanelDelegate::getSecondIcon()
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe("neighbours_facebook.png");
}

std::string CSharePanelDelegate::getFirstTips()
{
    return Zentik::localized("sharing_option_messenger");
}

std::string CSharePanelDelegate::getSecondTips()
{
    return Zentik::localized("sharing_option_facebook");
}

void CSharePanelDelegate::onCleanup()
{
    getApp()->getTextureManager()->unloadTextureSheet("neighbourAddDock");
}

// Sharing

void CSharePanelDelegate::onFirstBtnClicked()
{
    if (getOrTakeImage())
        shareToMessenger();
}

void CSharePanelDelegate::onSecondBtnClicked()
{
    // A link needs no picture. Testing the type first keeps the farm from being photographed for
    // it.
    if (m_type != SHARETYPE_IMAGE || getOrTakeImage())
        shareToFb();
}

void CSharePanelDelegate::shareToMessenger()
{
    controllers()->getSNSManager()->shareImgWithMsger(m_image);
}

void CSharePanelDelegate::shareToFb()
{
    if (m_type == SHARETYPE_LINK)
        shareLinkContentToFb();
    else if (m_type == SHARETYPE_IMAGE)
        shareImgToFb();
}

void CSharePanelDelegate::shareImgToFb()
{
    switch (sharePicture(m_message, m_image))
    {
    case ShareImpossible:
        warnOfFailedShare();
        return getApp()->getEventCenter()->sigSharedImage(false);
    case ShareDone:
        return closeOwner();
    default:
        // Any answer but 0 and 1 means that the outcome is still open, so the panel stays until
        // the signal comes.
        getApp()->getEventCenter()->sigSharedImage.connect(this, &CSharePanelDelegate::onShareToFb);
    }
}

void CSharePanelDelegate::shareLinkContentToFb()
{
    getApp()->getTrackingService()->fire("facebook_share_farm_id_button_tapped", 1);
    switch (controllers()->getSNSManager()->share(m_title, m_text, m_link, m_picture, m_extra))
    {
    case ShareImpossible:
        return;
    case ShareDone:
        return closeOwner();
    default:
        getApp()->getEventCenter()->sigShared.connect(this, &CSharePanelDelegate::onShareToFb);
    }
}

void CSharePanelDelegate::onShareToFb(bool success)
{
    // The handler serves both signals and isn't told which one called, so it leaves both.
    // Otherwise it would also react to later shares.
    getApp()->getEventCenter()->sigShared.disconnect(this);
    getApp()->getEventCenter()->sigSharedImage.disconnect(this);
    if (success)
        closeOwner();
    else
        warnOfFailedShare();
}

void CSharePanelDelegate::closeOwner()
{
    CSharePanel* const panel = getOwner();
    if (!panel)
        return;
    // A queued panel has no parent and is popped from the queue. A parent with a name is closed by
    // the farm, one without is simply removed, and the panel goes with it. The name is copied
    // because the panel that owns it may die during the call.
    engine::Layer* const parent = panel->getParentLayer();
    if (!parent)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else if (!panel->getParentName().empty())
        GameScene::sharedInstance()->closePanel(std::string(panel->getParentName()).c_str());
    else
        parent->removeFromParent();
}
