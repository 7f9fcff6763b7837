/*
 * Shows the day's VIP claims in a ready-made layout node: the login points, the packs and the
 * player's level. The init methods fill in fixed texts and button targets once, then hand over to
 * the update methods, which read VipManager afresh and can run again after each change. Button
 * clicks meet in menuCallback. A pack claim goes on through the number selector to onOkButton, and
 * its result comes back through the requestDone signal while the panel is on stage.
 */
#include "Game/Offers/Vip/VipPackPanel.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/StorePanelLayer.h"
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <algorithm>

using engine::Color3B;
using engine::Node;
using engine::Point;
using engine::ScaleTo;
using Zentik::localized;

namespace
{
// Tags of the layout's direct children, which getPart looks up. They must match the tags set in
// the layout; a part that isn't found is skipped by the code that uses it.
enum Part : int
{
    PartMenu = 4,
    PartProgress = 11,
    PartPointsTitle = 12,
    PartPackTitle = 13,
    PartLevelText = 14,
    PartPackCaption = 15,
    PartClaimPointsCaption = 16,
    PartClaimedMark = 17,
    PartPointsIcon = 18,
    PartPacks = 19,
    PartVipPoints = 20,
    PartLevel = 21,
    PartClaimedPacks = 23,
    PartPackInfo = 24,
    PartPackCount = 25,
    PartLoginPoints = 26,
    PartPacksTomorrow = 27,
    PartPointsTomorrow = 28
};

// Tags of menu items, which menuCallback tells apart. The first four sit in the layout's menu and
// are found by getButton. ButtonStatus is made in initVipStatusPart and has a menu of its own, so
// getButton doesn't look there.
enum Button : int
{
    ButtonQuestion = 1,
    ButtonClaimPoints = 2,
    ButtonClaimPacks = 3,
    ButtonCheck = 5,
    ButtonStatus = 101
};

// Marks the dance action, so that it can be stopped without touching other actions of the button.
constexpr int danceTag = 100;
constexpr const char* sheet = "RcPromotion.plist";
constexpr Color3B green{0, 102, 0};
constexpr Color3B brown{153, 51, 0};
constexpr Color3B white{255, 255, 255};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

void setGray(Node* node, bool gray)
{
    if (node)
        node->setGrayMode(gray);
}
}

VipPackPanel* VipPackPanel::create(Node* node, engine::AnimationManager* manager)
{
    return engine::make<VipPackPanel>(node, manager);
}

// A set m_content shows that init got as far as loading the sheet, so a panel whose init failed
// early doesn't unload what it never loaded.
VipPackPanel::~VipPackPanel()
{
    if (m_content)
        unloadTextureSheet(sheet);
}

// Takes over a node that may already hang in another tree. It fails on a null node before anything
// is loaded. The sheets come before the parts are filled in, and m_content must be set first
// because getPart searches it.
bool VipPackPanel::init(Node* node, engine::AnimationManager* manager)
{
    if (!node || !CPanel::init())
        return false;
    m_content = node;
    m_animations = manager;
    loadTextureSheet("general.plist");
    loadTextureSheet(sheet);
    // A node can have just one parent, so it leaves the old one before it is added here.
    node->removeFromParent(false);
    addChild(node);
    node->setVisible(true);
    initPointsPart();
    initPackPart();
    initVipStatusPart();
    return true;
}

// Connected while the panel is on stage and cut off again in onExit, so the signal doesn't call a
// panel that has gone. A reply that comes later is still handled by VipManager.
void VipPackPanel::onEnter()
{
    VipManager::instance()->requestDone.connect(this, &VipPackPanel::onVipPackRequestDone);
    CPanel::onEnter();
}

void VipPackPanel::onExit()
{
    VipManager::instance()->requestDone.disconnect(this);
    CPanel::onExit();
}

// The layout's nodes

Node* VipPackPanel::getPart(int tag) const
{
    return m_content->childByTag(tag);
}

// Null when the menu is missing, has no child with this tag, or the child isn't a menu item.
// Callers have to check.
engine::MenuItem* VipPackPanel::getButton(int tag) const
{
    Node* const menu = getPart(PartMenu);
    return menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(tag)) : nullptr;
}

void VipPackPanel::showPart(int tag, bool show)
{
    if (Node* const part = getPart(tag))
        part->setVisible(show);
}

// Replaces the text in a box of the layout. The box's children are removed first, so repeated
// updates don't pile captions on top of each other; a box used here must therefore hold nothing
// that has to stay. widthShare is the part of the box's width the text may take: 0.85 of a box 200
// wide is 170.
void VipPackPanel::write(int box, const std::string& text, const char* font, int size, const Color3B& color,
                         float widthShare)
{
    Node* const area = getPart(box);
    if (!area)
        return;
    area->removeAllChildren();
    const engine::Size& room = area->getContentSize();
    addCaption(area, text, {font, size, color}, {room.width / 2, room.height / 2}, widthShare * room.width);
}

// Switches a claim button between on offer and not on offer: whether it can be pressed, the gray
// of its pictures and the dance change together. Visibility is left to the callers, since a button
// can be shown although it can't be used.
void VipPackPanel::offerClaim(int buttonTag, bool offer)
{
    engine::MenuItem* const button = getButton(buttonTag);
    if (!button)
        return;
    button->setEnabled(offer);
    if (auto* const pictures = dynamic_cast<engine::MenuItemSprite*>(button))
        for (Node* const image : {pictures->getNormalImage(), pictures->getDisabledImage()})
            if (image)
                image->setGrayMode(!offer);
    if (offer)
        playButtonDance(button);
    else
        stopButtonDance(button);
}

void VipPackPanel::playButtonDance(Node* button)
{
    // The update methods call this again and again, so an earlier dance is stopped before a new
    // one starts; otherwise two would scale the button at once.
    stopButtonDance(button);
    // One round squeezes the button for 0.76 seconds, ends at normal size and then rests for 1.4
    // seconds, 2.16 in all.
    engine::Action* const dance = engine::RepeatForever::create(engine::Sequence::create(
        {ScaleTo::create(0.2f, 0.9f, 1.1f), ScaleTo::create(0.16f, 1.1f, 0.9f), ScaleTo::create(0.16f, 0.95f, 1.05f),
         ScaleTo::create(0.12f, 1.05f, 0.95f), ScaleTo::create(0.12f, 1, 1), engine::Delay::create(1.4f)}));
    dance->setTag(danceTag);
    button->runAction(dance);
}

void VipPackPanel::stopButtonDance(Node* button)
{
    button->stopActionsByTag(danceTag);
}

// Points of the day

void VipPackPanel::initPointsPart()
{
    const CFontManager::fontConfig title = fonts().getItemNameFont(14);
    write(PartPointsTitle, localized("vip_calendar_points"), title.fontFile, title.size, title.color, 1);
    if (Node* const area = getPart(PartLoginPoints))
    {
        const engine::Size& room = area->getContentSize();
        const std::string points = "x" + std::to_string(VipConfig::inst()->getLoginPoint());
        // Added directly rather than through write, which would centre the text and clear the box.
        // This runs once per panel, so nothing piles up.
        addCaption(area, points, {fonts().getBodyTextFont(false).fontFile, fonts().getFontSize(14), green},
                   {0.9f * room.width, 0.35f * room.height}, 0.4f * room.width);
    }
    // These buttons share one target, and menuCallback picks the action by tag.
    for (const int tag : {ButtonQuestion, ButtonClaimPoints, ButtonClaimPacks, ButtonCheck})
        if (engine::MenuItem* const button = getButton(tag))
            button->setTarget({this, &VipPackPanel::menuCallback});
    if (auto* const check = dynamic_cast<engine::MenuItemSprite*>(getButton(ButtonCheck)))
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(12);
        if (engine::Label* const caption =
                menuItemAddFontAndSelected("vip_check", font.fontFile, font.size, check, false, false))
        {
            setLetterColor(*caption, brown);
            caption->setAnchorPoint({0.4f, 0.6f});
        }
    }
    updatePointsPart();
}

// Shows one of two states. Before the claim the button and its caption are visible; after it they
// give way to the claimed mark, the gray icon and the text about tomorrow.
void VipPackPanel::updatePointsPart()
{
    const bool isClaimed = VipManager::instance()->isLoginPointsClaimed();
    showPart(PartClaimedMark, isClaimed);
    // Runs even when the button is about to be hidden, because it also stops the dance.
    offerClaim(ButtonClaimPoints, !isClaimed);
    if (engine::MenuItem* const button = getButton(ButtonClaimPoints))
        button->setVisible(!isClaimed);
    showPart(PartClaimPointsCaption, !isClaimed);
    showPart(PartPointsTomorrow, isClaimed);
    setGray(getPart(PartPointsIcon), isClaimed);
    if (isClaimed)
    {
        const CFontManager::fontConfig font = fonts().getItemNameFont(14);
        write(PartPointsTomorrow, localized("vip_calendar_tmr"), font.fontFile, font.size, font.color, 1);
    }
    else
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(14);
        write(PartClaimPointsCaption, localized("get_multi_reward"), font.fontFile, font.size, white, 0.5f);
    }
}

// Sends a copy of the points icon to the box with the player's points. The claim is already made
// by then, so a layout without the icon or the box just goes without the animation.
void VipPackPanel::playClaimPointsAnim()
{
    auto* const icon = dynamic_cast<engine::Sprite*>(getPart(PartPointsIcon));
    Node* const target = getPart(PartVipPoints);
    if (!icon || !target)
        return;
    engine::Sprite* const points = engine::Sprite::create(icon->getDisplayFrame());
    const engine::Size& size = points->getContentSize();
    const std::string count = "x" + std::to_string(VipConfig::inst()->getLoginPoint());
    addCaption(points, count, {fonts().getBodyTextFont(false).fontFile, fonts().getFontSize(24), {6, 85, 0}},
               {1.3f * size.width, 0.35f * size.height}, 0.5f * size.width);
    points->setScale(0.5f);
    points->setPosition(icon->getPosition());
    // The copy goes into the same parent as the icon and the target, so their positions can be
    // used as they are.
    m_content->addChild(points);
    points->runAction(
        engine::Sequence::create({engine::MoveTo::create(0.6f, target->getPosition()),
                                  engine::CallFunction::create({this, &VipPackPanel::claimPointsAnimDone})}));
}

// Gets the flying copy, which has done its work and is removed. The status is then drawn from the
// current data.
void VipPackPanel::claimPointsAnimDone(Node* points)
{
    points->removeFromParent();
    updateStatusPart();
}

// Packs of the day

void VipPackPanel::initPackPart()
{
    const CFontManager::fontConfig font = fonts().getButtonFont(14);
    write(PartPackCaption, localized("get_multi_reward"), font.fontFile, font.size, white, 0.5f);
    const CFontManager::fontConfig tomorrow = fonts().getItemNameFont(14);
    write(PartPacksTomorrow, localized("vip_calendar_tmr"), tomorrow.fontFile, tomorrow.size, tomorrow.color, 1);
    updatePackPart();
}

// Sorts the player into one of three cases. With 1 of 3 packs left, a member sees "1/3", the packs
// and a dancing button. With 0 of 3 left, the gray claimed packs and the text about tomorrow take
// their place. A player at level 0 or without VIP data isn't a member: the button stays visible
// but gray and can't be pressed, and the title changes.
void VipPackPanel::updatePackPart()
{
    VipManager& vip = *VipManager::instance();
    const int total = vip.getCurrPackNum();
    const int available = vip.getAwailablePackNum();
    const bool isMember = vip.getCurrLevel() > 0;
    const bool canClaim = isMember && available > 0;
    // Members who took all see what comes tomorrow in place of the button.
    const bool isDone = isMember && !canClaim;

    write(PartPackCount, std::to_string(available) + "/" + std::to_string(total),
          fonts().getBodyTextFont(false).fontFile, fonts().getFontSize(14), green, 1);
    const CFontManager::fontConfig title = fonts().getItemNameFont(14);
    write(PartPackTitle, localized(isMember ? "vip_calendar_pack" : "vip_calendar_nolevel"), title.fontFile, title.size,
          title.color, 0.85f);

    // With no packs granted at all, the full packs are shown rather than the claimed ones, which
    // would suggest that something had been taken.
    showPart(PartPacks, canClaim || total < 1);
    setGray(getPart(PartPacks), isDone);
    showPart(PartClaimedPacks, !canClaim && total > 0);
    setGray(getPart(PartClaimedPacks), !canClaim);
    offerClaim(ButtonClaimPacks, canClaim);
    if (engine::MenuItem* const button = getButton(ButtonClaimPacks))
        button->setVisible(!isDone);
    showPart(PartPackCaption, !isDone);
    showPart(PartPackInfo, isDone);
    showPart(PartPacksTomorrow, isDone);
    // The question button opens a tip about getting more packs, which is of no use at the highest
    // level.
    if (engine::MenuItem* const question = getButton(ButtonQuestion))
        question->setVisible(!vip.reachMaxVipLevel());
}

void VipPackPanel::popPackQuestionTip()
{
    constexpr float seconds = 3;
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, localized("vip_tips_more_pack1"), "", seconds);
    engine::MenuItem* const question = getButton(ButtonQuestion);
    if (!tip || !question)
        return;
    const engine::Size& size = question->getContentSize();
    // The middle of the button's upper edge, in world coordinates. The tip is a child of this
    // panel, so its position is converted into the panel's space, while adjustTapTipsPosition gets
    // the world point.
    const Point place = question->convertToWorldSpace({size.width / 2, size.height});
    tip->setPosition(convertToNodeSpace(place));
    tip->adjustTapTipsPosition(place);
    addChild(tip);
}

// Lets the player choose how many packs to open, with all that are left chosen at first. Nothing
// is claimed yet; the choice comes back to onOkButton because this panel is the selector's
// delegate.
void VipPackPanel::popPackNumSelectPanel()
{
    constexpr int zOrder = 101;
    const int available = VipManager::instance()->getAwailablePackNum();
    StorePanelLayer* const panel = engine::make<StorePanelLayer>();
    if (!panel || available < 1)
        return;
    panel->setSlideMax(available);
    panel->setSlideValue(available);
    panel->setNeedUpdateBtnText(false);
    panel->setButtonScheme(MenuBtnStroke1);
    panel->setButtonText(localized("giftbox_use_button"));
    panel->setTitle(localized("giftbox_use_content"));
    panel->setDelegate(this);
    panel->setIconImage(getApp()->getTextureManager()->spriteWithFrameNameSafe("pack_num.png"));
    GameScene::sharedInstance()->addChild(panel, zOrder);
}

// Claims the chosen packs and asks for their contents. The packs are counted as claimed before the
// request goes out, so they can't be chosen a second time while the reply is on its way.
// VipManager gives them back if the reply is empty, and it also takes down the loading screen
// shown here.
void VipPackPanel::onOkButton(int, int count)
{
    // Checked against the current number again, since it may have changed while the selector was
    // open: a choice of 5 with 3 left claims 3.
    const int claimed = std::min(count, VipManager::instance()->getAwailablePackNum());
    if (claimed < 1)
        return;
    CLoadingScreen::show(true);
    VipManager::instance()->addPackClaimedNum(claimed);
    VipManager::instance()->requestPackItems(claimed);
    updatePackPart();
}

// The status doesn't matter here, because VipManager has already corrected the claimed number
// before it sends the signal.
void VipPackPanel::onVipPackRequestDone(VipManager::VipRequestStatus, const std::string&)
{
    updatePackPart();
}

// The player's level

void VipPackPanel::initVipStatusPart()
{
    // Puts a button without a picture over the points box, as large as the box, so that a tap on
    // the points opens the VIP panel.
    if (Node* const area = getPart(PartVipPoints))
    {
        engine::MenuItem* const button = engine::MenuItem::create({this, &VipPackPanel::menuCallback});
        button->setContentSize(area->getContentSize());
        button->setTag(ButtonStatus);
        engine::Menu* const menu = engine::Menu::create();
        menu->addChild(button);
        menu->setPosition(area->getPosition());
        m_content->addChild(menu);
    }
    updateStatusPart();
}

// Draws the level, the points and the progress bar. Without VIP data the level is -1, and the
// layout stays as it is.
void VipPackPanel::updateStatusPart()
{
    VipManager& vip = *VipManager::instance();
    const int level = vip.getCurrLevel();
    if (level < 0)
        return;
    const bool isHighest = vip.reachMaxVipLevel();
    const int points = vip.getCurrVipPoints();
    // The bar runs from zero to the points of the next level, not from those of the current one.
    const int next = vip.getLevelPoints(level + 1);
    const CFontManager::fontConfig name = fonts().getItemNameFont(12);
    const CFontManager::fontConfig title = fonts().getDialogTitleFont();
    write(PartLevel, std::to_string(level), name.fontFile, fonts().getFontSize(24), brown, 0.8f);
    write(PartLevelText, localized(isHighest ? "vip_reach_max_level" : "vip_tutorial_des2"), title.fontFile, title.size,
          {155, 75, 15}, 0.9f);
    write(PartVipPoints, std::to_string(points) + "/" + std::to_string(next), name.fontFile, name.size, white, 0.9f);
    if (Node* const progress = getPart(PartProgress))
        progress->setScaleX(isHighest || next < 1 ? 1 : static_cast<float>(points) / static_cast<float>(next));
}

void VipPackPanel::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    // A sender that isn't a node gets 0, which is no button's tag, and so does nothing.
    switch (button ? button->getTag() : 0)
    {
    case ButtonQuestion:
        return popPackQuestionTip();
    case ButtonClaimPoints:
        // claimLoginPoints doesn't check this itself, so a second click must end here.
        if (VipManager::instance()->isLoginPointsClaimed())
            return;
        VipManager::instance()->claimLoginPoints();
        playClaimPointsAnim();
        updatePointsPart();
        // The new points can raise the level, and with it the number of packs, so the pack part is
        // redrawn as well.
        updatePackPart();
        return updateStatusPart();
    case ButtonClaimPacks:
        return popPackNumSelectPanel();
    case ButtonCheck:
    case ButtonStatus:
        return VipManager::instance()->showVipPanel();
    default:
        break;
    }
}
