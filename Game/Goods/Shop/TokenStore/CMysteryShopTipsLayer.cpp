/*
 * Shows icons and texts for two tokens in a panel built from a layout, with an opening and a
 * closing animation. init builds it step by step, and initPanel sets the m_content in which the
 * later steps look up their nodes. onEnter starts the opening animation and has the close button
 * connected a little later. A tap on that button plays the closing animation, whose end removes
 * the panel.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryShopTipsLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/RewardKind.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <string_view>
#include <utility>

namespace
{
// These tags must match the ones in the layout, or the close button stays without a target.
constexpr int menuTag = 9;
constexpr int closeTag = 10;
}

CMysteryShopTipsLayer::CMysteryShopTipsLayer()
{
    loadTextureSheet("MysteryStore.plist");
}

CMysteryShopTipsLayer::~CMysteryShopTipsLayer() = default;

bool CMysteryShopTipsLayer::init()
{
    // Runs from left to right and stops at the first failure. The mask is added before the panel
    // so that it lies beneath it, and the panel must be there before icons and texts are put in
    // it.
    return CPanel::init() && initMask() && initPanel() && initTokenIconAndDesc();
}

bool CMysteryShopTipsLayer::initMask()
{
    addChild(MaskLayer::node());
    return true;
}

bool CMysteryShopTipsLayer::initPanel()
{
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout("2rewre.ccbi", this, &animations, true);
    m_content = layout ? layout->childByTag(1) : nullptr;
    m_animationManager = animations;
    // Without the content part init fails before the layout is added to the panel.
    if (!m_content)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    layout->setAnchorPoint({0.5f, 0.5f});
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout);
    return true;
}

bool CMysteryShopTipsLayer::initTokenIconAndDesc()
{
    // The sheet is loaded first because the token icons are made right after. One missing icon
    // holder is enough to make init fail.
    getApp()->getTextureManager()->loadTextureSheet("Icon_festival.plist");
    return addTokenIcon(GreenToken, 30) && addTokenIcon(YellowToken, 31) && addTokenDesc("green_mystoken_tip", 20) &&
           addTokenDesc("yellow_mystoken_tip", 21);
}

bool CMysteryShopTipsLayer::addTokenIcon(int tokenId, int nodeTag)
{
    engine::Node* const holder = m_content->childByTag(nodeTag);
    if (!holder)
        return false;
    const engine::Size& room = holder->getContentSize();
    engine::Sprite* icon = nullptr;
    initIcon(holder, icon, getTokenIconFile(tokenId), {room.width / 2, room.height / 2}, -1);
    const engine::Size size = icon->getContentSize();
    // The smaller ratio fits the whole icon in: 120 by 80 in a room of 60 by 60 gives 0.5 and
    // 0.75, so 0.5. Smaller icons are enlarged. The lower bound of 1 prevents a division by zero.
    icon->setScale(std::min(room.width / std::max(1.f, size.width), room.height / std::max(1.f, size.height)));
    return true;
}

bool CMysteryShopTipsLayer::addTokenDesc(const char* textKey, int nodeTag)
{
    constexpr engine::Color3B brown{155, 75, 15};
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = brown;
    return addCaption(m_content->childByTag(nodeTag), Zentik::localized(textKey), font);
}

void CMysteryShopTipsLayer::onEnter()
{
    CPanel::onEnter();
    if (m_animationManager)
    {
        // Set again on each entry because onExit takes it away. Without it the end of "close"
        // would not be reported and the panel would stay.
        m_animationManager->setDelegate(this);
        m_animationManager->runAnimationsForSequenceNamed("open");
    }
    scheduleOnce({this, &CMysteryShopTipsLayer::initMenu}, 0.2f);
}

void CMysteryShopTipsLayer::onExit()
{
    // The manager is reference counted and may outlive the panel, so it must not keep a pointer to
    // it.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    CPanel::onExit();
}

void CMysteryShopTipsLayer::initMenu(float)
{
    // Runs after a delay, when the weakly held content may be gone.
    auto* const menu = m_content ? dynamic_cast<engine::Menu*>(m_content->childByTag(menuTag)) : nullptr;
    if (!menu)
        return;
    if (auto* const item = dynamic_cast<engine::MenuItem*>(menu->childByTag(closeTag)))
        item->setTarget({this, &CMysteryShopTipsLayer::menuCallback});
}

void CMysteryShopTipsLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    // The tag is checked before the flag is set, so another sender can't block closing. The first
    // valid tap sets the flag, and a second one can't restart the animation.
    if (!button || button->getTag() != closeTag || std::exchange(m_isClosing, true))
        return;
    playClick();
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("close");
    else
        removeFromParent();
}

void CMysteryShopTipsLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" arrives here as well and must not remove the panel. The view compares the
    // text, not the pointers.
    if (name && std::string_view(name) == "close")
        removeFromParent();
}
