/*
 * Puts up and takes down the smaller parts of the HUD: the mark of the daily quests, the icons
 * beside the counters, the buttons by the barn, the reward buttons and the dot on the avatar.
 * Scripts decide much of it, and askForIcon and DailyQuests turn their answers into nodes, numbers
 * and flags. Icons beside the counters are registered with layoutManager and the row by the barn
 * with lbBtnManager; a node leaves its manager before it leaves its parent. After a change in the
 * row, updateLBBtnPos lays it out and stores the resulting positions, which edit mode and
 * spaceForTaskList rely on.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/CHUDLBBtnManager.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Players/Inbox/GetCurrentMessageCount.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Visit/VisitLayer.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Widget/LayerButton.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Ref;
using engine::Size;

namespace
{
// Gives null for a value that isn't an object as well as for an object that isn't a Node, so
// callers need just one check.
Node* toNode(const engine::LuaValue& value)
{
    const auto* const instance = value.as<engine::LuaValue::Instance>();
    return instance ? dynamic_cast<Node*>(instance->object.get()) : nullptr;
}

/// Null when the script has no icon to show.
Ref<Node> askForIcon(const char* script, const char* function)
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(script, function, results, 1);
    // The Ref holds the icon after the results are gone. As a temporary it lasts until the
    // caller's full expression ends, by which time addSideIcon has given the icon to its parent.
    return Ref<Node>(results.empty() ? nullptr : toNode(results.front()));
}

/// What the quests of the day ask of the HUD.
struct DailyQuests
{
    /// Leaves `isOpen` false when the player has none yet.
    DailyQuests()
    {
        constexpr const char* feature = "daily_quest";
        if (GlobalData::instance()->isNeighbor() && hud::isFishing())
            return;
        Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
        const Zentik::CFeature* const quests = features->getFeature(feature);
        // A feature the manager doesn't know passes this check and is left to loadScript; a known
        // one must be enabled and within the player's level.
        if (quests && (!quests->getEnabled() || hud::playerLevel() < quests->getUnlcoklevel()))
            return;
        // Has to come before the DailyQuestController calls, which name no script file and so need
        // their functions loaded already.
        isOpen = features->loadScript(feature, "controller.lua");
        CLuaHelper::Values count;
        // The result is read only after the call succeeded; otherwise the number stays 0.
        if (isOpen && CLuaHelper::executeGlobalFunction("DailyQuestControllerGetRewardingQuestNum", count, 1))
            rewarding = CLuaHelper::getIntValue(count.front());
    }

    // Ask only when isOpen is true, since it relies on the script loaded by the constructor. No
    // answer counts as no.
    static bool wantsButton()
    {
        CLuaHelper::Values answer;
        CLuaHelper::executeGlobalFunction("DailyQuestControllerIfNeedShowBtnOnHud", answer, 1);
        return !answer.empty() && CLuaHelper::getBoolValue(answer.front());
    }

    static bool hasTodoList()
    {
        constexpr int usualLevel = 8;
        return hud::playerLevel() >=
               CLuaHelper::askInt("mission_panel/controller.lua", "getTodoUnlockLevel", {}, usualLevel);
    }

    // New from the unlock level until the server's data say that its guide was shown.
    static bool isTodoListNew()
    {
        return hasTodoList() && !ServerStoredData::instance()->getBoolForKey("has_shown_todo_guide", false);
    }

    // While this is false, rewarding is 0 as well.
    bool isOpen = false;
    int rewarding = 0; ///< quests with a reward to collect
};
}

// The quests of the day

bool HUDLayer::needShowDailyQuestBtn()
{
    // Making a DailyQuests runs the scripts anew, so the answer is current but not free; one
    // object serves the whole check.
    const DailyQuests quests;
    return quests.isOpen && (quests.rewarding > 0 || DailyQuests::isTodoListNew());
}

int HUDLayer::getDailyQuestNum()
{
    // Gives 0 both when nothing is ready and when the quests aren't open.
    return DailyQuests().rewarding;
}

void HUDLayer::showDailyQuestBtn()
{
    const DailyQuests quests;
    if (!quests.isOpen || !taskBtn)
        return;
    const bool isRewarding = quests.rewarding > 0;
    auto* const point = dynamic_cast<engine::Sprite*>(taskBtn->childByTag(HUDTag::dailyQuestPoint));
    auto* const count = dynamic_cast<engine::Label*>(taskBtn->childByTag(HUDTag::dailyQuestCount));
    // The cheap test comes first, so a waiting reward spares two calls into the scripts.
    const bool isShown = isRewarding || DailyQuests::wantsButton() || DailyQuests::hasTodoList();
    hud::show(point, isShown && (isRewarding || DailyQuests::isTodoListNew()));
    hud::show(count, isRewarding);
    // The number needs the larger picture behind it.
    if (isRewarding && point)
        point->setDisplayFrame(engine::SpriteFrameCache::instance()->frame("red_big.png"));
    if (isRewarding && count)
        count->setString(std::to_string(quests.rewarding));
    if (!isShown && taskTableLayer && taskTableLayer->getVisibility() == 0)
        setTaskExpand(true);
}

// Icons beside the counters

Point HUDLayer::findIconPlace(const Point& place) const
{
    // The two parts of a place have different units: x is a fraction of the width of expBankBtn, y
    // a distance that is adapted to the screen. With a width of 200, an x of 0.5 lies 100 to the
    // right. Callers make sure that expBankBtn exists.
    return expBankBtn->getPosition() +
           Point(place.x * expBankBtn->getContentSize().width, getApp()->getGraphicsContext()->adjustedY(place.y));
}

// The one way in for icons that scripts supply. A null icon is an ordinary case, meaning the
// script has nothing to show, and gives false without touching anything.
bool HUDLayer::addSideIcon(Node* icon, const Point& place, int tag)
{
    Node* const root = childByTag(HUDTag::root);
    if (!icon || !root || !expBankBtn)
        return false;
    // Placed and attached before the manager gets it, so the manager starts from a complete item.
    icon->setPosition(findIconPlace(place));
    root->addChild(icon, -1, tag);
    layoutManager->addHUDItem(icon, 0);
    return true;
}

bool HUDLayer::initHUDBuffIcon()
{
    constexpr int firstLevel = 3;
    const Node* const root = childByTag(HUDTag::root);
    if (hud::playerLevel() < firstLevel || !GlobalData::instance()->isMyFarm() || hud::isFishing() || !root)
        return false;
    // An icon already present counts as success, and the script isn't asked for a second one.
    return root->childByTag(HUDTag::buffIcon) ||
           addSideIcon(askForIcon("newbie_buff/bufHUDIcon.lua", "createBufHUDIcon"), buffIconPlace, HUDTag::buffIcon);
}

void HUDLayer::removeHUDBuffIcon()
{
    Node* const root = childByTag(HUDTag::root);
    if (Node* const icon = root ? root->childByTag(HUDTag::buffIcon) : nullptr)
    {
        // The manager must let go first, or it would keep an item that no longer exists.
        layoutManager->removeHUDItem(icon);
        root->removeChildByTag(HUDTag::buffIcon);
    }
    // Runs even if there was no buff icon, giving the spending icon its chance to appear.
    initSFRIconLayer();
}

void HUDLayer::initFCIconLayer()
{
    // The messages are asked for only if the contest icon was really added.
    if (addSideIcon(askForIcon("farm_contest/hudIconLayer.lua", "getFCHudIconLayer"), contestIconPlace,
                    HUDTag::farmContestIcon))
        updateMessageCount();
}

void HUDLayer::initCBIcon()
{
    Node* const root = childByTag(HUDTag::root);
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("come_back");
    if (!root || !feature || !feature->getEnabled())
        return;
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction("come_back/controller.lua", "createCBHudIcon", results, 2);
    // The script must deliver both the icon and its touch layer; with anything less neither is
    // used.
    if (results.size() != 2)
        return;
    // Only this layer carries the tag by which clearIcons removes it.
    if (Node* const touchLayer = toNode(results[1]))
        root->addChild(touchLayer, -1, HUDTag::comeBackLayer);
    layoutManager->addHUDItem(toNode(results[0]), 0);
}

void HUDLayer::initSFRIconLayer()
{
    // When the script returns no icon, addSideIcon ignores the call, so this can be tried at any
    // time.
    addSideIcon(askForIcon("spend_for_reward/controller.lua", "getHUDIcon"), contestIconPlace,
                HUDTag::spendForRewardIcon);
}

Node* HUDLayer::initFarmChallengeIcon()
{
    Node* const root = childByTag(HUDTag::root);
    if (!root)
        return nullptr;
    if (!root->childByTag(HUDTag::farmChallengeIcon))
        addSideIcon(askForIcon("farm_challenge/controller.lua", "farm_challenge_getHUDIcon"), contestIconPlace,
                    HUDTag::farmChallengeIcon);
    // Looked up again rather than taken from the call above, so old and new icons are returned
    // alike, and null when the script had none.
    return root->childByTag(HUDTag::farmChallengeIcon);
}

void HUDLayer::clearIcons()
{
    // Emptied before the nodes are removed, so that it holds none of them afterwards.
    layoutManager->clear();
    if (Node* const root = childByTag(HUDTag::root))
        for (const int tag : {HUDTag::comeBackLayer, HUDTag::onlineGift, HUDTag::spendForRewardIcon, HUDTag::buffIcon})
            root->removeChildByTag(tag);
}

void HUDLayer::showCalendarIcon(bool show)
{
    constexpr int aboveIcon = 101;
    // Both branches act only on a real change. Asking for the present state again just refreshes
    // the activity icon below.
    if (show && !calendarIcon && expBankBtn)
    {
        if (LayerButton* const icon = LayerButton::create("HUDpanelui_calendar.ccbi", nullptr, nullptr, true))
        {
            calendarIcon = icon;
            const Size size = icon->getContentSize();
            engine::Sprite* const point = hud::textures()->spriteWithFrameNameSafe("red_small.png");
            point->setPosition(0.8f * size.width, 0.2f * size.height);
            icon->addChild(point, aboveIcon);
            // Makes the position refer to the icon's centre, as a layer would otherwise ignore its
            // anchor.
            icon->setIgnoreAnchor(false);
            icon->setAnchorPoint({0.5f, 0.5f});
            icon->setTarget({this, &HUDLayer::iconMenuCallBack});
            icon->setPosition(getCalendarIconPosition());
            // Without a root the icon hangs on the HUD itself, still behind the rest through its
            // z-order of -1.
            Node* const root = childByTag(HUDTag::root);
            (root ? root : this)->addChild(icon, -1);
            layoutManager->addHUDItem(icon, 0);
        }
    }
    else if (!show && calendarIcon)
    {
        layoutManager->removeHUDItem(calendarIcon);
        calendarIcon->removeFromParent();
        calendarIcon = nullptr;
    }
    // Must follow the change above, because it decides by whether calendarIcon is set.
    showActiveIcon();
}

Point HUDLayer::getCalendarIconPosition()
{
    return expBankBtn ? findIconPlace(calendarIconPlace) : Point();
}

void HUDLayer::iconMenuCallBack(engine::Object* sender)
{
    // The check for the icon keeps a null sender from matching a missing icon.
    if (calendarIcon && sender == calendarIcon)
        GameScene::sharedInstance()->showCalendarLayer();
}

namespace
{
constexpr const char* activityScript = "custom_activity/ActivityHUDIcon.lua";

// Both the script service and the feature are needed before the activity script may be called.
bool hasActivities()
{
    return getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature("custom_activity");
}
}

/// Activities take the calendar's place.
void HUDLayer::showActiveIcon()
{
    // With the calendar on display the activity icon is closed, without it one is created.
    if (GlobalData::instance()->isMyFarm() && hasActivities())
        CLuaHelper::executeGlobalFunction(activityScript,
                                          calendarIcon ? "closeHUDActvityIcon" : "createActivityHUDIcon");
}

void HUDLayer::closeActiveIcon()
{
    // The counterpart for leaving: it acts only when the player is no longer on the own farm,
    // where showActiveIcon does nothing.
    if (!GlobalData::instance()->isMyFarm() && hasActivities())
        CLuaHelper::executeGlobalFunction(activityScript, "closeHUDActvityIcon");
}

// Buttons beside the barn

/// The achievement and the stove, which only the own home farm has.
void HUDLayer::showTipBtn(engine::Weak<LayerButton>& button, Point& home, bool show, const char* layout,
                          const char* entryAnimation, const char* repeatAnimation, const Point& place, int order)
{
    // The button's existence is its state, so a request for what is already there ends here.
    if (show == static_cast<bool>(button))
        return;
    if (!show)
    {
        // Leaves the manager first and the row closes up, while the button is still alive; the
        // pointer is cleared last.
        lbBtnManager->removeHUDItem(button);
        updateLBBtnPos();
        button->removeFromParent();
        button = nullptr;
        return;
    }
    if (!barnBtn)
        return;
    hud::textures()->loadTextureSheet("fx.plist");
    LayerButton* const added = LayerButton::create(layout, entryAnimation, repeatAnimation, true);
    // The member is still null here, so a later call can try again.
    if (!added)
        return;
    button = added;
    const Size barn = barnBtn->getContentSize();
    // The place is in fractions of the barn's size. With a barn button of 100 by 100 at 50, 50,
    // the values 0.6 and -0.42 give 110, 8.
    home = barnBtn->getPosition() + Point(place.x * barn.width, place.y * barn.height);
    added->setIgnoreAnchor(false);
    added->setAnchorPoint({0.5f, 0.5f});
    // Both buttons share this callback, which tells them apart by the sender.
    added->setTarget({this, &HUDLayer::iconAchievementCallBack});
    added->setPosition(home);
    if (Node* const root = childByTag(HUDTag::root))
        root->addChild(added);
    else
        addChild(added, -1);
    // The order ranks the button in the row; the callers use -20 for the achievement and -10 for
    // the stove, and the chat has -50.
    lbBtnManager->addHUDItem(added, order);
    // The place set above is only a start: the layout may move the button, and its final position
    // is then stored in home.
    updateLBBtnPos();
}

void HUDLayer::showAchievementTipBtn(bool show)
{
    if (GlobalData::instance()->isNeighbor() || hud::isFishing() || !isOnHomeFarm())
        return;
    showTipBtn(achievementTipBtn, achievementTipBtnPos, show, "what.ccbi", "open", "idle", {0.6f, -0.42f}, -20);
    // The controller is told the wish even if the button was there already or couldn't be made.
    controllers()->getAchievementController()->setShowHudHintAfterLoading(show);
}

void HUDLayer::showStoveTimerTipBtn(bool show)
{
    if (!GlobalData::instance()->isNeighbor() && !hud::isFishing() && isOnHomeFarm())
        showTipBtn(stoveTimerTipBtn, stoveTimerTipBtnPos, show, "HUDpanelui_stove.ccbi", "wait", "wait", {0.6f, -0.48f},
                   -10);
}

// The button has two homes. During a visit it joins the menu with the way back and stays out of
// lbBtnManager; on the own farm it belongs to the row by the barn.
void HUDLayer::showChatEntryBtn(bool show)
{
    const GlobalData* const session = GlobalData::instance();
    if (session->isNeighbor() || session->isStranger())
    {
        Node* const menu = childByTag(HUDTag::backHomeMenu);
        // The item is created only when a menu exists, it is wanted and there is none yet, so no
        // unused button is made.
        if (MenuItemSprite* const button = menu && show && !chatBtn ? createChatMenuBtn() : nullptr)
        {
            // A step of 1.1 widths leaves a tenth of the button as gap.
            button->setPosition(getBackHomeBtnPosition() + Point(1.1f * button->getContentSize().width, 0));
            menu->addChild(button);
            chatBtn = button;
        }
    }
    else if (session->isMyFarm() && !hud::isFishing())
    {
        if (!show && chatBtn)
        {
            lbBtnManager->removeHUDItem(chatBtn);
            updateLBBtnPos();
            chatBtn->removeFromParent();
            chatBtn = nullptr;
        }
        else if (show && !chatBtn && barnBtn)
        {
            // The button's pictures are asked for by frame name, so their sheet is loaded
            // beforehand.
            hud::textures()->loadTextureSheet("panelui.plist");
            MenuItemSprite* const button = createChatMenuBtn();
            button->setPosition(barnBtn->getPosition() + Point(barnBtn->getContentSize().width, 0));
            // Its position was computed from the barn's, so it needs the same parent.
            barnBtn->getParent()->addChild(button);
            chatBtn = button;
            lbBtnManager->addHUDItem(button, -50);
        }
    }
    // Runs for either home, so chatBtnPos holds the button's place once it has been added.
    updateLBBtnPos();
}

MenuItemSprite* HUDLayer::createChatMenuBtn()
{
    // Each state needs a sprite of its own, because a node can have only one parent and the
    // disabled one is turned gray.
    const auto plate = [] { return hud::textures()->spriteWithFrameNameSafe("panelui_bu1.png"); };
    engine::Sprite* const disabled = plate();
    disabled->setGrayMode(true);
    MenuItemSprite* const button = MenuItemSprite::create(plate(), nullptr, disabled, {this, &HUDLayer::menuCallback});
    setup(button, "panelui_broadcast.png", false, 0, 0);
    button->setTag(HUDTag::chat);
    return button;
}

CHUDLayoutManager* HUDLayer::getLeftBottomManager() const
{
    return lbBtnManager;
}

void HUDLayer::updateLBBtnPos()
{
    // Pairs each button with the member that keeps its resting place.
    const std::pair<Node*, Point*> homes[] = {{barnBtn, &barnBtnPos},
                                              {achievementTipBtn, &achievementTipBtnPos},
                                              {chatBtn, &chatBtnPos},
                                              {stoveTimerTipBtn, &stoveTimerTipBtnPos}};
    // Must come before the positions are read, or the old places would be stored.
    lbBtnManager->layout();
    for (const auto& [button, home] : homes)
    {
        if (!button)
            continue;
        *home = button->getPosition();
        // The home is stored before the shift, so it stays the place to return to. A button 40
        // high at y 60 moves down to y 0.
        if (editMode) // they come back with the usual buttons
            button->setPosition(*home - Point(0, 1.5f * button->getContentSize().height));
    }
}

void HUDLayer::iconAchievementCallBack(engine::Object* sender)
{
    if (achievementTipBtn && sender == achievementTipBtn)
    {
        playClick();
        AchievementHouse* const house = AchievementHouse::sharedInstance();
        // With no house to look at, the list of achievements opens at once; otherwise the camera
        // goes to the house.
        if (!house->isAchievementHouseVisible())
            return GameScene::sharedInstance()->showAchievementLayer();
        sceneMoveToNode(house, 0.4f, 0.2f, 0.3f, 0.5f);
    }
    else if (stoveTimerTipBtn && sender == stoveTimerTipBtn)
    {
        playClick();
        CLuaHelper::executeGlobalFunction("stove/controller.lua", "stoveFocus");
    }
}

// Rewards of levels and updates, and new avatars

namespace
{
// The reward buttons are siblings of the task button, so they are found through its parent. Null
// when there is no task button.
Node* menuOf(MenuItemSprite* button)
{
    return button ? button->getParent() : nullptr;
}
}

// Serves each button in this menu that is known by a tag, the updating reward included, and does
// nothing if the tag isn't found.
void HUDLayer::removeLevelPreviewBtn(int tag)
{
    Node* const menu = menuOf(taskBtn);
    if (Node* const button = menu ? menu->childByTag(tag) : nullptr)
    {
        layoutManager->removeHUDItem(button);
        menu->removeChildByTag(tag);
    }
}

void HUDLayer::showLevelPreviewBtn(bool show)
{
    hud::show(getLevelPreviewBtn(), show);
}

Node* HUDLayer::getLevelPreviewBtn()
{
    const Node* const menu = menuOf(taskBtn);
    return menu ? menu->childByTag(HUDTag::levelPreview) : nullptr;
}

void HUDLayer::addUpdatingRewardBtn()
{
    // Uses the same builder as the level preview; only the tag tells the two apart.
    addLevelPreviewBtn(HUDTag::updatingReward);
}

void HUDLayer::removeUpdatingRewardBtn()
{
    removeLevelPreviewBtn(HUDTag::updatingReward);
    // With the reward gone, the controller may want the level preview back, which concerns only
    // the own farm on land.
    if (GlobalData::instance()->isMyFarm() && !hud::isFishing())
        controllers()->getLevelPreviewController()->checkIfShowPreview();
}

Node* HUDLayer::getUpdatingRewardBtn()
{
    const Node* const menu = menuOf(taskBtn);
    return menu ? menu->childByTag(HUDTag::updatingReward) : nullptr;
}

void HUDLayer::onGetNewAvatarOrFrame()
{
    constexpr int pointTag = 3024;
    if (GlobalData::instance()->isNeighbor() || hud::isFishing() || !avatarIcon)
        return;
    // New avatars and new frames share one dot, so one of either kind is enough.
    const bool hasNew = AvatarUtil::getNewAvatarCount() + AvatarUtil::getNewAvatarFrameCount() >= 1;
    Node* const parent = avatarIcon->getParent();
    // The dot is made at the first need and afterwards only shown or hidden.
    if (Node* const point = parent->childByTag(pointTag))
        point->setVisible(hasNew);
    else if (hasNew)
    {
        const Size size = avatarIcon->getContentSize();
        const Point anchor = avatarIcon->getAnchorPoint();
        Node* const added = hud::textures()->spriteWithFrameNameSafe("red_small.png");
        // Subtracting the anchor finds the point at 90 percent of both sides whatever the anchor
        // is. With an anchor of 0.5 and a side of 80, the dot lies 32 from the avatar's position.
        // It is a sibling of the avatar, hence the added position.
        added->setPosition(avatarIcon->getPosition() +
                           Point((0.9f - anchor.x) * size.width, (0.9f - anchor.y) * size.height));
        parent->addChild(added, BIG_ZORDER, pointTag);
    }
}

COnlineGiftPackageLayer* HUDLayer::getOnlineGiftLayer()
{
    const Node* const root = childByTag(HUDTag::root);
    // Null without a root, without the layer, or if the tagged node is of another type.
    return root ? dynamic_cast<COnlineGiftPackageLayer*>(root->childByTag(HUDTag::onlineGift)) : nullptr;
}

// Services for the rest of the game

float HUDLayer::spaceForTaskList()
{
    constexpr float share = 0.75f;
    // Uses the stored home instead of the button's present position, so the result doesn't change
    // when edit mode moves the barn button away.
    const float bottom = barnBtnPos.y + (barnBtn ? share * barnBtn->getContentSize().height : 0);
    const float top =
        taskListAnchor ? taskListAnchor->getPosition().y - share * taskListAnchor->getContentSize().height : 0;
    // A barn home at y 60 with height 80 gives a bottom of 120, and an anchor at y 500 with height
    // 40 a top of 470, leaving 350. Without an anchor the top is 0, so the result can be negative.
    return top - bottom;
}

void HUDLayer::showLoadingAnimation()
{
    // Added first so that the visit layer comes to lie above it; if that layer can't be made, the
    // mask stands alone.
    addChild(MaskLayer::create());
    if (VisitLayer* const layer = VisitLayer::create())
        addChild(layer);
}

void HUDLayer::connectParseGameStateFinishedSignal()
{
    getApp()->getEventCenter()->sigGameStateParseFinished.connect(this, &HUDLayer::gameStateParseFinished);
}

void HUDLayer::gameStateParseFinished()
{
    GlobalData* const session = GlobalData::instance();
    // A flag for one use: it is cleared here so that later game states don't end a visit again.
    // Until this point the session still counts as being at a neighbour's.
    if (session->returningFromVisit)
    {
        session->returningFromVisit = false;
        session->setIsNeighbor(false);
    }
    // Done after any parsed state, whichever farm it belongs to, so the next neighbour can be
    // chosen again.
    controllers()->getNeighborController()->setClickingVistNextNeighbor(false);
}

void HUDLayer::resetMessageCount()
{
    // There may be no map on screen, and in other states of the map the message button is left
    // alone.
    const GameMap* const map = mapOnScreen();
    if (map && map->getState() == GameMapState_normal)
        showMessageBtn();
}

void HUDLayer::updateMessageCount(float)
{
    // This only sends the request; no counter of the HUD is changed here.
    QMGameStateController::instance()->syncWebService(new GetCurrentMessageCount);
    getApp()->getSessionManager()->sessionRecord();
}

void HUDLayer::updateHelpMsgStatus(float)
{
    updateVisitRewardUnReadPot();
}

void HUDLayer::progressBarAction()
{
    // A new player has no button yet that would open it.
    if (hud::playerLevel() <= 1 && !hud::isInGuide() && !GlobalData::instance()->isNeighbor())
    {
        setTaskExpand(true);
        hud::show(taskCountBadge, false);
    }
    // Applies to players of any level, and after a possible expansion above, so a list just opened
    // is animated too.
    if (taskTableLayer)
        taskTableLayer->allCellProgressBarAction();
}

CTLMissionTableLayer* HUDLayer::getTLMissionTableLayer()
{
    // Null when the table isn't open or the tagged child is of another type.
    return dynamic_cast<CTLMissionTableLayer*>(childByTag(HUDTag::missionTable));
}
