/*
 * Builds and runs the panel for the level preview that the preview controller has chosen. init
 * first copies the due item, then loads the layout and fills the title, subtitle, picture,
 * description and main button from that copy. A reward's picture starts hidden and pops up over
 * turning rays shortly after the panel enters the stage. Presses arrive in menuCall, which claims
 * a reward and sends its picture to the gift box, or leads from a feature to the shop. Closing
 * goes through the controller, so that it can keep track of what was shown.
 */
#include "Game/Progress/Levels/CLevelPreviewLayer.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
// Each group counts from 0 again because its tags are looked up in a different parent, so Title
// and ButtonClose can share a number without clashing.
enum Part
{
    Content = 0, ///< of the layout
    Menu = 1,
    Title = 0, ///< of the content
    Subtitle = 1,
    RewardPicture = 2,
    FeaturePicture = 3,
    Description = 4,
    ButtonClose = 0, ///< of the menu
    ButtonMain = 1
};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

CLevelPreviewController& previews()
{
    return *controllers()->getLevelPreviewController();
}

/// A picture in the middle of its holder, as large as fits a part of it.
Sprite* makePicture(const std::string& path, const Node& holder, float part)
{
    Sprite* const picture = getApp()->getTextureManager()->spriteWithFileNameSafe(path.c_str());
    if (!picture)
        return nullptr;
    const Size& room = holder.getContentSize();
    const Size& size = picture->getContentSize();
    // The smaller ratio keeps the whole picture inside without distorting it. A 200 by 100 picture
    // in a 100 by 100 holder gives ratios 0.5 and 1; with a part of 0.5 the scale is 0.25, so it
    // shows at 50 by 25.
    picture->setScale(part * std::min(room.width / size.width, room.height / size.height));
    picture->setPosition(middleOf(holder));
    return picture;
}
}

CLevelPreviewLayer* CLevelPreviewLayer::create()
{
    return engine::make<CLevelPreviewLayer>();
}

CLevelPreviewLayer::CLevelPreviewLayer() : CBaseLayer("CLevelPreviewLayer") {}

CLevelPreviewLayer::~CLevelPreviewLayer()
{
    // Counterpart of the loadTextureSheet call in init; the name here goes without .plist.
    getApp()->getTextureManager()->unloadTextureSheet("levelPreview");
}

// Building

bool CLevelPreviewLayer::init()
{
    // With no preview due, initConfig stops init before anything is loaded. The building steps
    // below read m_previewItem without a check, so it has to be set by then.
    if (!CBaseLayer::init() || !initConfig())
        return false;
    loadTextureSheet("levelPreview.plist");
    addMask();
    Node* const panel =
        getApp()->getLayoutManager()->loadCCBLayout("LevelPreview.ccb", {this, &CLevelPreviewLayer::menuCall});
    if (!panel)
        return false;
    addChild(panel);
    // Has to come before initBtn, which finds the menu through getPanel.
    setPanel(panel);
    m_contentNode = panel->childByTag(Content);
    if (!m_contentNode)
        return false;
    addTitle();
    addSubtitle();
    initContent();
    addDescription();
    initBtn();
    return true;
}

// Points m_previewItem at the panel's own copy, so the texts and the button's action stay the same
// even if the controller changes its items while the panel is open. A subclass that replaces this
// has to set m_previewItem and m_previewLevel itself.
bool CLevelPreviewLayer::initConfig()
{
    const CLevelPreviewItem* const item = previews().getPreviewItem();
    if (!item)
        return false;
    m_previewLevel = previews().getCurrentlyPreviewedLevel();
    m_item = *item;
    m_previewItem = &m_item;
    return true;
}

std::string CLevelPreviewLayer::getTitleString()
{
    return localized(m_previewItem->getIsReward() ? "Level_reward_title" : "Level_feature_title");
}

std::string CLevelPreviewLayer::getTipString()
{
    return getApp()->getLocalizationManager()->getStringWithInt(
        m_previewItem->getIsReward() ? "Level_reward_subtitle" : "Level_feature_subtitle", m_previewLevel);
}

std::string CLevelPreviewLayer::getDescString()
{
    return m_previewItem->getDisplayText();
}

/// Light green over its own shadow.
void CLevelPreviewLayer::addTitle()
{
    constexpr engine::Color3B shadow{3, 118, 24};
    constexpr engine::Color3B light{146, 230, 59};
    Node* const holder = m_contentNode->childByTag(Title);
    if (!holder)
        return;
    const std::string text = getTitleString();
    const CFontManager::fontConfig font = fonts().getDialogTitleFont();
    const Point middle = middleOf(*holder);
    const float unit = adjusted(1);
    // The order counts: the shadow goes in first, one adjusted unit off on both axes, and the
    // light text is then drawn over it.
    for (const auto& [place, color] : {std::pair(middle - Point(unit, unit), shadow), std::pair(middle, light)})
        addCaption(holder, text, {font.fontFile, static_cast<int>(adjusted(25)), color}, place,
                   holder->getContentSize().width);
}

void CLevelPreviewLayer::addSubtitle()
{
    constexpr float wider = 1.2f;
    Node* const holder = m_contentNode->childByTag(Subtitle);
    if (!holder)
        return;
    CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    font.color = {255, 255, 255};
    const Size& size = holder->getContentSize();
    // The text may be a fifth wider than its holder: a holder 100 wide allows 120.
    Label* const label = makeCaption(getTipString(), font, {wider * size.width, size.height});
    label->setPosition(middleOf(*holder));
    holder->addChild(label);
}

void CLevelPreviewLayer::addDescription()
{
    const std::string text = getDescString();
    if (text.empty())
        return;
    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = static_cast<int>(adjusted(11));
    font.color = {155, 75, 15};
    addCaption(m_contentNode->childByTag(Description), text, font);
}

// A reward's picture waits hidden in its own holder. For a feature that holder is hidden instead,
// and the picture fills FeaturePicture at once.
void CLevelPreviewLayer::initContent()
{
    const std::string path = previews().getCurrentPreviewContentImg();
    if (m_previewItem->getIsReward())
        return addRewardPicture(path);
    if (Node* const holder = m_contentNode->childByTag(RewardPicture))
        holder->setVisible(false);
    if (Node* const place = m_contentNode->childByTag(FeaturePicture))
        if (Sprite* const feature = makePicture(path, *place, 1))
            place->addChild(feature);
}

void CLevelPreviewLayer::addRewardPicture(const std::string& path)
{
    constexpr float rewardPart = 0.5f;
    Node* const holder = m_contentNode->childByTag(RewardPicture);
    Sprite* const reward = holder ? makePicture(path, *holder, rewardPart) : nullptr;
    if (!reward)
        return;
    reward->setVisible(false);
    // Order 1 keeps the picture above the glow, which showReward adds to the same holder later but
    // at the default order.
    holder->addChild(reward, 1);
    m_rewardSprite = reward;
}

void CLevelPreviewLayer::initBtn()
{
    const Node* const menu = getPanel()->childByTag(Menu);
    auto* const button = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(ButtonMain)) : nullptr;
    if (!button)
        return;
    // A reward that can't be claimed yet leaves its button grey and disabled. A feature's button
    // stays enabled, if only to close the panel.
    const bool isLocked = m_previewItem->getIsReward() && !previews().isCurrentPreviewRewarding();
    // The shop is offered just at the level that brings the feature. For a shop item previewed for
    // level 12, a player at 11 sees the plain caption and one at 12 sees task_go_to_shop. menuCall
    // repeats this test, so the two have to change together.
    const bool leadsToShop =
        m_previewItem->getPreviewStoreId() > 0 && m_previewLevel == GlobalData::instance()->getPlayerData()->getLevel();
    const char* const caption = m_previewItem->getIsReward() ? "Level_reward_button"
                                : leadsToShop                ? "task_go_to_shop"
                                                             : "Level_feature_button";
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
    button->setEnabled(!isLocked);
    for (Node* const image : {button->getNormalImage(), button->getDisabledImage()})
        if (image)
            image->setGrayMode(isLocked);
}

// Showing the reward

void CLevelPreviewLayer::onEnter()
{
    constexpr float delay = 0.3f;
    CBaseLayer::onEnter();
    willShow();
    if (m_rewardSprite)
        scheduleOnce({this, &CLevelPreviewLayer::showReward}, delay);
}

// The parent is looked up again because the picture may have been removed during the delay.
void CLevelPreviewLayer::showReward(float)
{
    constexpr float seconds = 0.5f;
    Node* const holder = m_rewardSprite ? m_rewardSprite->getParent() : nullptr;
    if (!holder)
        return;
    Node* const glow = Node::create();
    glow->setPosition(m_rewardSprite->getPosition());
    // Two copies of the same rays, one at opacity 100 of 255 and one turned by 10 degrees, so that
    // they don't cover each other exactly.
    for (const bool isFaint : {true, false})
    {
        Sprite* const rays = getApp()->getTextureManager()->spriteWithFrameNameSafe("quest_panel_reward1.png");
        if (isFaint)
            rays->setOpacity(100);
        else
            rays->setRotation(-10);
        glow->addChild(rays);
    }
    // 45 degrees a second, without end: a full turn takes 8 seconds.
    glow->runAction(engine::RepeatForever::create(engine::RotateBy::create(1, 45)));
    holder->addChild(glow);

    // Read before it is halved, since this is the size to come back to. From 0.4 the picture
    // starts at 0.2, and BackOut carries it slightly past 0.4 before it settles.
    const float scale = m_rewardSprite->getScale();
    m_rewardSprite->setVisible(true);
    m_rewardSprite->setScale(scale / 2);
    m_rewardSprite->runAction(engine::Ease::create(engine::ScaleTo::create(seconds, scale), engine::Curve::BackOut));
}

void CLevelPreviewLayer::rewardFlyToGiftBox()
{
    // On false the panel has already been closed, which menuCall then notices by its missing
    // parent.
    if (checkFlyToGiftBox())
        GameUtil::flyOverHud(m_rewardSprite, getFlyPosition());
}

bool CLevelPreviewLayer::checkFlyToGiftBox()
{
    if (m_rewardSprite && m_rewardSprite->getParent() && hudOnScreen())
        return true;
    previews().closeLevelPreviewLayer();
    return false;
}

Point CLevelPreviewLayer::getFlyPosition()
{
    HUDLayer* const hud = hudOnScreen();
    return hud ? hud->getGiftBoxPosition() : Point();
}

// Buttons

bool CLevelPreviewLayer::respondToBackBtn()
{
    previews().closeLevelPreviewLayer();
    return true;
}

void CLevelPreviewLayer::closePanel()
{
    previews().closeLevelPreviewLayer();
}

void CLevelPreviewLayer::menuCall(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // A second finger can still press a panel that has closed.
    if (!item || !getParent())
        return;
    // Closing may drop the last other reference to the panel, and getParent is still called after
    // that.
    const engine::Ref<CLevelPreviewLayer> self(this);
    playClick();
    if (item->getTag() == ButtonClose)
        return previews().closeLevelPreviewLayer();
    if (item->getTag() != ButtonMain || !m_previewItem)
        return;
    if (m_previewItem->getIsReward())
    {
        previews().getPreviewReward();
        rewardFlyToGiftBox();
        // The panel may have been closed for want of a flight; this test avoids closing it a
        // second time.
        if (getParent())
            closePanel();
        return;
    }
    const int shopItem = m_previewItem->getPreviewStoreId();
    // An item without store data is not opened, and the press just closes the panel.
    if (shopItem > 0 && m_previewLevel == GlobalData::instance()->getPlayerData()->getLevel() &&
        GlobalData::instance()->getStoreData(shopItem))
        showInShop(shopItem);
    previews().closeLevelPreviewLayer();
}
