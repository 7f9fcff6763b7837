/*
 * Builds a panel with an advertised picture and a cross, and closes it after a press, a delay or
 * the back button. create stores the ad's data before it runs init, which needs the address and
 * the file name to load the picture and fails without one. Closing goes through GameScene in all
 * three cases, and the layer doesn't remove itself.
 */
#include "Game/Offers/Ads/CImageAdLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Library/Platform/IApplication.h"

namespace
{
enum Tag
{
    // These are the buttons' tags and also their indices in the array in init, so the values have
    // to follow the order of that array.
    CloseButton = 0,
    Picture = 1
};

MenuItemLabelImage* makeButton(engine::Sprite* picture, const engine::MenuHandler& handler)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    return MenuItemLabelImage::create("", font.fontFile, static_cast<float>(font.size), picture, nullptr, handler);
}
}

CImageAdLayer* CImageAdLayer::create(const std::string& imageUrl, const std::string& imageFile,
                                     const std::string& linkUrl, int showDuration)
{
    auto* const panel = new CImageAdLayer;
    panel->m_imageUrl = imageUrl;
    panel->m_imageFile = imageFile;
    panel->m_linkUrl = linkUrl;
    panel->m_showDuration = showDuration;
    return engine::autoreleased(panel, panel->init());
}

bool CImageAdLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    const char* const path =
        getApp()->getResourceManager()->loadImage(m_imageUrl.c_str(), m_imageFile.c_str(), "ad_image", 3);
    // A null or empty path leaves no picture, so init fails before a view is counted.
    engine::Sprite* const picture = path && *path ? engine::Sprite::create(path) : nullptr;
    if (!picture)
        return false;

    engine::Node* const panel = engine::Node::create();
    panel->setContentSize(getContentSize());
    panel->setAnchorPoint({0.5f, 0.5f});
    const engine::MenuHandler handler{this, &CImageAdLayer::onMenuPressed};
    const engine::Size size = picture->getContentSize();
    engine::Sprite* const cross = getApp()->getTextureManager()->spriteWithFrameNameSafe("button_close2.png");
    // Places are relative to the menu in the middle of the panel. For a picture of 400 by 300 the
    // cross is at (200, 150), on its corner.
    const std::pair<engine::Sprite*, engine::Point> buttons[] = {{cross, {size.width / 2, size.height / 2}},
                                                                 {picture, {}}};
    // The picture goes in first: both menus have the same z-order, so the later one, with the
    // cross, lies on top.
    for (const int tag : {Picture, CloseButton})
    {
        engine::Menu* const menu = engine::Menu::create();
        menu->setPosition(panel->getContentSize().width / 2, panel->getContentSize().height / 2);
        MenuItemLabelImage* const button = makeButton(buttons[tag].first, handler);
        button->setPosition(buttons[tag].second);
        menu->addChild(button, 0, tag);
        panel->addChild(menu, 0, tag);
    }
    addChild(panel);
    setPanel(panel);
    AdCenter::instance()->trackImageAdView();
    return true;
}

void CImageAdLayer::onEnter()
{
    willShow();
    CBaseLayer::onEnter();
    // With 0 or less no timer starts, and the panel waits for the player.
    if (m_showDuration > 0)
        scheduleOnce({this, &CImageAdLayer::autoClose}, static_cast<float>(m_showDuration));
}

void CImageAdLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    // Any other sender, the cross included, just closes the panel.
    if (button && button->getTag() == Picture)
    {
        AdCenter::instance()->trackImageAdClick();
        getApp()->getApplication()->openURL(m_linkUrl.c_str());
    }
    GameScene::sharedInstance()->closeImageAdLayer();
}

void CImageAdLayer::autoClose(float)
{
    GameScene::sharedInstance()->closeImageAdLayer();
}

bool CImageAdLayer::respondToBackBtn()
{
    GameScene::sharedInstance()->closeImageAdLayer();
    return true;
}
