/*
 * Draws one achievement as a row of a table and lets the player claim its reward. The loaded
 * layout supplies tagged anchors under m_content, which give places and sizes; what the code draws
 * goes into m_elements, a node that updateData throws away and builds anew. Icons that are not at
 * hand are filled in later by internetImageReady, while the row is on the stage. A claim raises
 * the phase in the achievement's state, pays, and then refreshes the row.
 */
#include "Game/Progress/Awards/AchievementCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Progress/Awards/AchievementCellTags.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Awards/CAchievementLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using namespace AchievementCellTags;

namespace
{
constexpr float squareDiagonal = 1.414f;
constexpr engine::Color3B green{0, 102, 0};
constexpr engine::Color3B red{180, 20, 20};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}
}

AchievementCell* AchievementCell::create(CAchievementLayer* layer, CAchievementData* achievement, bool fresh)
{
    return engine::make<AchievementCell>(layer, achievement, fresh);
}

// The order is fixed: updateData needs the anchors that initPanel finds, and the first step to
// fail ends the chain with false.
bool AchievementCell::init(CAchievementLayer* layer, CAchievementData* achievement, bool fresh)
{
    m_panel = layer;
    return TableViewCell::init() && initPanel() && updateData(achievement, fresh);
}

// The panel is the parent of the tips. Without one, showTapTipsLayer and showInfo do nothing.
void AchievementCell::setAchievementTableLayer(CAchievementLayer* layer)
{
    m_panel = layer;
}

// Building the row

bool AchievementCell::initPanel()
{
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("AchivementModify_0.ccbi", this, &animations, true);
    const Node* const middle = root ? root->childByTag(LayoutMiddle) : nullptr;
    m_content = middle ? middle->childByTag(LayoutContent) : nullptr;
    // Without the content node there are no anchors, so the row fails before anything is added to
    // it.
    if (!m_content)
        return false;
    // The cell takes the layout's size first, because the layout is then centred in it.
    setContentSize(root->getContentSize());
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    m_root = root;

    const Node* const menu = getAnchor(InfoMenu);
    // The info button is optional: a layout without it, or with another type under that tag,
    // leaves null here, and the users of the pointer check for that.
    m_infoButton = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(InfoButton)) : nullptr;
    if (m_infoButton)
        m_infoButton->setTarget({this, &AchievementCell::showInfo});
    return true;
}

bool AchievementCell::initParentNodeOfNewElements()
{
    if (!m_content)
    {
        engine::reportAssertion("Game/Progress/Awards/AchievementTableLayer", __func__, 242);
        return false;
    }
    Node* const parent = m_content->getParent();
    // Dropping the old node removes the labels, icons and buttons of the previous build in one go,
    // which is what lets updateData run again on the same cell.
    parent->removeChildByTag(Elements);
    Node* const elements = Node::create();
    parent->addChild(elements, 1, Elements);
    m_elements = elements;
    return true;
}

bool AchievementCell::updateData(CAchievementData* achievement, bool fresh)
{
    m_achievement = achievement;
    // The slots belong to the achievement shown before. Left in place, a late download could put
    // its icon into the wrong row.
    m_itemSlots.clear();
    // The parent node comes first because the later steps add to it. A step that fails stops the
    // ones after it, so an achievement with an empty title or description makes the whole update
    // fail.
    if (!achievement || !initParentNodeOfNewElements() || !initCellIcon() || !initTitle() || !initDescription() ||
        !addStars() || !initProgressLabel() || !addProgress(fresh))
        return false;
    const bool isCompleted = achievement->isCompleted();
    if (m_infoButton)
        m_infoButton->setVisible(!isCompleted);
    if (isCompleted)
        addCompleteMark(false);
    else
    {
        // A phase may be ready to claim while the achievement is still locked; the button needs
        // both conditions.
        if (achievement->isUnlocked() && achievement->isRewarding())
            addBtnGetReward();
        addRewards(false);
    }
    return initLockedMark();
}

Node* AchievementCell::getAnchor(int tag) const
{
    return m_content ? m_content->childByTag(tag) : nullptr;
}

// Copies the anchor's position but not its size. The anchor must not be null, and m_elements must
// exist already.
void AchievementCell::place(Node* node, const Node* anchor, int z, int tag)
{
    node->setPosition(anchor->getPosition());
    m_elements->addChild(node, z, tag);
}

// Serves twice: as the resource to ask for and as the name by which internetImageReady knows its
// own download. Id 12 gives "images/achieve_icon/achieve_12.png".
std::string AchievementCell::getIconPath() const
{
    return "images/achieve_icon/achieve_" + std::to_string(m_achievement->getId()) + ".png";
}

bool AchievementCell::initCellIcon()
{
    const Node* const frame = getAnchor(IconFrame);
    if (!frame)
        return false;
    if (const char* const path = getApp()->getResourceManager()->loadResourceForAchieveIcon(getIconPath().c_str()))
        return setupIcon(path);
    // No path means that the picture isn't at hand. The row still counts as built, and the waiting
    // animation stands in until internetImageReady removes it.
    FX::addWaittingAnimation(m_elements, frame->getPositionX(), frame->getPositionY());
    return true;
}

bool AchievementCell::setupIcon(const char* path)
{
    const Node* const frame = getAnchor(IconFrame);
    Sprite* const icon = frame ? getApp()->getTextureManager()->spriteWithFileNameSafe(path) : nullptr;
    if (!icon)
        return false;
    const Size& room = frame->getContentSize();
    const Size& size = icon->getContentSize();
    // Makes the icon's diagonal, not its side, fit the frame, so that a square icon stays within a
    // round one. With a frame and an icon both 100 wide, the scale is about 0.707 and the diagonal
    // about 100. The smaller ratio wins when the sides differ.
    icon->setScale(std::min(room.width / (size.width * squareDiagonal), room.height / (size.height * squareDiagonal)));
    // The z of -1 puts the icon behind the frame picture and the ring, which addProgress places at
    // 0.
    place(icon, frame, -1, noTag);
    return true;
}

/// A text in its anchor's box, from the left.
bool AchievementCell::writeText(int tag, const std::string& text, bool bold)
{
    const Node* const anchor = getAnchor(tag);
    if (text.empty() || !anchor)
        return false;
    // The label bears the same tag as its anchor, but under m_elements, so this removes an earlier
    // label and leaves the anchor alone.
    m_elements->removeChildByTag(tag);
    Label* const label =
        makeCaption(text, fonts().getBodyTextFont(bold), anchor->getContentSize(), engine::HorizontalAlignment::Left);
    place(label, anchor, 0, tag);
    label->setAnchorPoint({0, 0.5f});
    // Moves the label from the anchor's position to the left edge of its box: at x 100, with a
    // width of 80 and an anchor point of 0.5, that is 60.
    label->setPositionX(anchor->getPositionX() - anchor->getContentSize().width * anchor->getAnchorPoint().x);
    return true;
}

bool AchievementCell::initTitle()
{
    return writeText(Title, m_achievement->getTitle(), true);
}

bool AchievementCell::initDescription()
{
    return writeText(Description, m_achievement->getDescription(), false);
}

bool AchievementCell::addStars()
{
    const int phases = m_achievement->getPhaseCount();
    // Star slots have consecutive tags that end before FirstRewardIcon. With 3 phases, slots 0 to
    // 2 are shown and the rest hidden, which also undoes what an earlier achievement left.
    for (int tag = FirstStar; tag < FirstRewardIcon; ++tag)
        if (Node* const slot = getAnchor(tag))
            slot->setVisible(tag - FirstStar < phases);
    // The state may count more claimed phases than the achievement has; the limit keeps gold stars
    // off the hidden slots.
    const int claimed = std::min(m_achievement->getAchievementState()->getRewardsPhase(), phases);
    for (int i = 0; i < claimed; ++i)
        addGoldStar(i, false);
    return true;
}

bool AchievementCell::initProgressLabel()
{
    const Node* const anchor = getAnchor(Progress);
    if (!anchor)
        return false;
    m_elements->removeChildByTag(Collected);
    m_elements->removeChildByTag(Total);
    std::string texts[2];
    m_achievement->getProgressStr(texts[0], texts[1]);
    constexpr engine::Color3B colors[] = {red, green};
    constexpr int tags[] = {Collected, Total};
    const CFontManager::fontConfig font = fonts().getCheckBoxTextFont();
    // Both texts are measured as one string, so they share a font size at which they fit the
    // anchor side by side.
    const int size = getApp()->getUIContext()->autofitString((texts[0] + texts[1]).c_str(),
                                                             anchor->getContentSize().width, font.fontFile, font.size);
    Label* labels[2];
    for (int i = 0; i < 2; ++i)
    {
        labels[i] = Label::create(texts[i], font.fontFile, static_cast<float>(size));
        labels[i]->setColor(colors[i]);
        place(labels[i], anchor, 0, tags[i]);
    }
    // Each label shifts by half the other's width, which centres the pair without a gap. With
    // widths 30 and 50 around x 100, the centres are 75 and 115, and the texts cover 60 to 90 and
    // 90 to 140.
    labels[0]->setPositionX(anchor->getPositionX() - labels[1]->getContentSize().width / 2);
    labels[1]->setPositionX(anchor->getPositionX() + labels[0]->getContentSize().width / 2);
    return true;
}

bool AchievementCell::addProgress(bool fresh)
{
    const Node* const frame = getAnchor(IconFrame);
    if (!frame)
        return false;
    place(makeSprite("achievementpanel_pro.png"), frame, 0, noTag);
    // A locked achievement gets the frame picture but no ring, and that is a success too.
    if (!m_achievement->isUnlocked())
        return true;
    engine::ProgressTimer* const ring = engine::ProgressTimer::create(makeSprite("achievementpanel_pro0.png"));
    place(ring, frame, 0, Ring);
    // getProgress is a fraction and the ring takes percent: 0.25 becomes 25.
    ring->setPercentage(100 * m_achievement->getProgress());
    if (fresh)
        updateProgress();
    return true;
}

void AchievementCell::addBtnGetReward()
{
    constexpr float captionWidth = 0.8f;
    // Hides the method of the same name within this function, so the menu is positioned by hand. A
    // layout of 400 by 100 gives 60 and -25.
    constexpr Point place{0.15f, -0.25f}; // of the layout's size, from its middle
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    Sprite* const picture = makeSprite("button_green1.png");
    MenuItemLabelImage* const button = MenuItemLabelImage::create(Zentik::localized("achieve_sub_button"),
                                                                  font.fontFile, static_cast<float>(font.size), picture,
                                                                  nullptr, {this, &AchievementCell::getReward});
    // Sets the caption again, this time with the width it may take: 120 on a picture 150 wide.
    button->setTextString(Zentik::localized("achieve_sub_button"), captionWidth * picture->getContentSize().width);
    button->setTag(ClaimButton);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    const Size& size = m_root->getContentSize();
    menu->setPosition(place.x * size.width, place.y * size.height);
    m_elements->addChild(menu, 0, ClaimMenu);
}

// Null when the row has no claim button, which is the case while there is nothing to claim.
MenuItemSprite* AchievementCell::getClaimButton() const
{
    const Node* const menu = m_elements ? m_elements->childByTag(ClaimMenu) : nullptr;
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(ClaimButton)) : nullptr;
}

bool AchievementCell::initLockedMark()
{
    const Node* const frame = getAnchor(IconFrame);
    // An unlocked achievement needs no mark, so a missing frame matters just for a locked one.
    if (m_achievement->isUnlocked())
        return true;
    if (!frame)
        return false;
    constexpr Point corner{0.88f, 0.275f};
    constexpr float scale = 0.8f;
    Sprite* const shade = makeSprite("achievementpanel_pro_hint.png");
    Sprite* const lock = makeSprite("panelui_lock.png");
    lock->setScale(scale);
    // The lock is a child of the shade and is measured from the shade's lower left corner: on a
    // shade of 100 by 100 it sits at 88 and 27.5, towards the lower right.
    lock->setPosition(corner.x * shade->getContentSize().width, corner.y * shade->getContentSize().height);
    shade->addChild(lock);
    place(shade, frame, 0, Lock);
    return true;
}

// On and off the stage

void AchievementCell::onEnter()
{
    constexpr float shortestDelay = 0.1f;
    constexpr float longestDelay = 0.4f;
    TableViewCell::onEnter();
    startTouches(this, false);
    // Paired with the disconnect in onExit: downloads reach the cell just while it is on the
    // stage.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &AchievementCell::internetImageReady);
    // The random delay, from 0.1 to 0.4 seconds, spreads out rows that enter together.
    scheduleOnce({this, &AchievementCell::checkRewardingStatusAndRunAnimation},
                 engine::Random::between(shortestDelay, longestDelay));
}

void AchievementCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    TableViewCell::onExit();
}

void AchievementCell::internetImageReady(const char* path, const char* name, const char* kind)
{
    if (!path || !name || !kind || !m_elements || !m_achievement)
        return;
    // The signal tells of downloads of other kinds and for other rows too, so both kind and name
    // must match. The string_view makes this a comparison of characters instead of pointers.
    if (std::string_view(kind) == "achieve" && name == getIconPath())
    {
        FX::delWaittingAnimation(m_elements);
        setupIcon(path);
        return;
    }
    // Other names are read as item numbers. A name that doesn't begin with a number gives 0, which
    // is looked up like the rest.
    const auto slot = m_itemSlots.find(std::atoi(name));
    if (slot == m_itemSlots.end())
        return;
    Node* icon = nullptr;
    Node* amount = nullptr;
    getRewardNodes(slot->second, icon, amount);
    if (!icon)
        return;
    addRewardIcon(icon, getApp()->getTextureManager()->spriteWithFileNameSafe(path), nullptr, 0, false);
    fadeIn(m_elements->childByTag(icon->getTag()), 0.1f);
}

// The icon's tip

bool AchievementCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchMoved = false;
    // Takes the touch if it begins on the icon and the list isn't being scrolled; elsewhere the
    // row leaves it to others.
    return m_elements && containsTouchLocation(touch, getAnchor(IconFrame)) && !QMUtils::isParentScrollLayerMoved(this);
}

void AchievementCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchMoved = true;
}

void AchievementCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Asks about scrolling and place once more, since both may have changed since the touch began.
    // A single move event is enough to rule out the tip.
    if (!m_touchMoved && !QMUtils::isParentScrollLayerMoved(this) && containsTouchLocation(touch, getAnchor(IconFrame)))
        showTapTipsLayer(touch);
}

void AchievementCell::ccTouchCancelled(engine::Touch*, engine::Event*) {}

void AchievementCell::showTapTipsLayer(engine::Touch* touch)
{
    if (!m_panel || !m_achievement || m_achievement->isCompleted())
        return;
    const std::string text = m_achievement->isUnlocked() ? m_achievement->getTips()
                                                         : getApp()->getLocalizationManager()->getStringWithInt(
                                                               "achieve_unlock_tip", m_achievement->getDisplayLevel());
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, text.c_str(), nullptr, 3);
    if (!tip)
        return;
    // The tip becomes a child of the panel, not of the row, so its place is reckoned in the
    // panel's space.
    tip->setPosition(m_panel->convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    m_panel->addChild(tip, BIG_ZORDER);
}

/// What the phases to come pay: "2 coins:300,experience:20;3 rc:2".
void AchievementCell::showInfo(engine::Object*)
{
    if (!m_achievement || !m_achievement->getRewardPhase() || !m_infoButton || !m_panel)
        return;
    std::string text;
    // Phases count from 1 and the state holds how many are claimed: with 1 of 3 claimed, this
    // lists 2 and 3.
    for (int phase = m_achievement->getAchievementState()->getRewardsPhase() + 1;
         phase <= m_achievement->getPhaseCount(); ++phase)
    {
        // The map sorts by name, so the rewards of a phase come in alphabetical order, coins
        // before experience.
        std::map<std::string, int> rewards;
        getAllRewardFromData(m_achievement->getPhaseByIndex(phase)->getRewardData(), rewards);
        // A phase that pays nothing is left out along with its number and semicolon.
        if (rewards.empty())
            continue;
        text += (text.empty() ? "" : ";") + std::to_string(phase) + ' ';
        const char* separator = "";
        for (const auto& [name, amount] : rewards)
        {
            text += separator + name + ':' + std::to_string(amount);
            separator = ",";
        }
    }
    if (text.empty())
        return;
    const Point place = m_infoButton->convertToWorldSpaceAR({});
    CLuaHelper::executeGlobalFunction(
        "common/ui/showInfoTips.lua", "showInInfoPanel",
        {text, 1, static_cast<double>(place.x), static_cast<double>(place.y), engine::LuaValue(m_panel.get(), "Node")});
}

// Claiming

void AchievementCell::getReward(engine::Object*)
{
    if (!m_achievement || !m_achievement->getRewardPhase())
        return;
    // What was counted since the panel opened may have reached this phase only now.
    m_achievement->checkAchievementData();
    // This also stops a second tap after a claim, unless the next phase has been reached as well.
    if (!m_achievement->isRewarding())
        return;
    for (const char* const sound : {"button_click.mp3", "collect_coins.mp3"})
        getApp()->getAudioService()->playEffect(sound);
    CAchievementController* const controller = controllers()->getAchievementController();
    CAchievementState& state = *m_achievement->getAchievementState();
    // Taken while the state still stands at the phase being claimed; the number is raised further
    // down, so the payment belongs to the right phase.
    RewardsData* const rewards = m_achievement->getRewardPhase()->getRewardData();
    // The phase first: paying tells others, who may ask for it again.
    state.setRewardsPhase(state.getRewardsPhase() + 1);
    controller->getReward(m_achievement->getId(), rewards);
    controller->getAchievementContext()->checkAchievementCompletedAndAdd(m_achievement);
    // Comes after the state has changed, so that the row is redrawn from the new phase.
    upgradeUI();
    controllers()->getFeedRewardController()->showShareDialogIfNeed("achievement", m_achievement->getId());
}
