/*
 * Keeps the marks, counters and popups of the HUD in step with stories, messages, the shop and
 * money, and shows or hides buttons on request. Finished stories enter through onTaskChanged,
 * which announces each of them, then tells Lua, and last offers the next story. The message badge
 * and its label are made and dropped together in showMessageBtn, and updateEnhanceHudStatus takes
 * the badge as proof that there is something to highlight. Buttons can be absent, so methods test
 * their pointers before using them.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/CNotificationContext.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Players/Inbox/UnreadGlow.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/TaskProgressData.h"
#include "Game/Progress/Stories/UI/CTaskCompleteLayer.h"
#include "Game/Progress/Stories/UI/CTaskIntroductionLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int popupZOrder = 15;

void fadeIn(Node* node)
{
    constexpr float seconds = 0.3f;
    node->runAction(engine::FadeIn::create(seconds));
}

/// Only what was hidden fades in.
void showSmoothly(Node* node, bool visible)
{
    // The old visibility is read before setVisible overwrites it. Calling this again with true on
    // a visible node therefore starts no second fade.
    if (!node)
        return;
    if (visible && !node->isVisible())
        fadeIn(node);
    node->setVisible(visible);
}

// Unlike showSmoothly, this fades in on each call with true, even if the node was visible already.
void showAndFadeIn(Node* node, bool visible)
{
    if (!node)
        return;
    node->setVisible(visible);
    if (visible)
        fadeIn(node);
}

/// Some stories reward seeds that have a barn of their own, which introduces itself then.
void introduceRareSeeds(int storyId)
{
    constexpr int storiesWithRareSeeds[] = {270006, 270012};
    if (std::find(std::begin(storiesWithRareSeeds), std::end(storiesWithRareSeeds), storyId) ==
        std::end(storiesWithRareSeeds))
        return;
    std::vector<int> seeds;
    // Only the first seed goes to the script, even if the reward names several.
    if (CTaskService::instance()->getRewardId(storyId, seeds, "seeds", "rare_seeds"))
        CLuaHelper::executeGlobalFunction("rare_seeds/launcherForCertainRareSeeds.lua", "showRareSeedsBarnLayerForTask",
                                          {seeds.front(), true});
}

/// The player hears of a finished story, unless it is only there to guide.
void announceFinished(int storyId, const TaskData& story)
{
    // A collect mission pays in its own panel.
    if (controllers()->getTLMissionController()->getContext()->isCollectStory(storyId))
        return;
    // Two cases are silent: a story not marked visible, and a pure guide story while a guide runs.
    // The same guide story finished outside a guide is announced if it is marked visible.
    const bool isSilent =
        (hud::isInGuide() && CGuideService::isPureGuideTaskID(storyId)) || !story.getBoolValue("visible");
    // A silent story is paid right here. The return also skips the panel and the introduction of
    // rare seeds.
    if (isSilent)
        return CTaskService::instance()->addTaskRewards(storyId);
    if (CTaskCompleteLayer* const panel = CTaskCompleteLayer::create())
    {
        // From here on paying is left to the panel. Calling addTaskRewards on this branch as well
        // would give the reward twice.
        controllers()->getNodeQueueManager()->pushNodeToQueue(panel, popupZOrder, 0, true, true);
        panel->setTask(storyId, nullptr);
    }
    else
        CTaskService::instance()->addTaskRewards(storyId); // The panel would pay, but its layout is missing.
    introduceRareSeeds(storyId);
}
}

// Stories

void HUDLayer::onTaskChanged(const std::vector<int>& finished, const std::vector<int>& added)
{
    // At a neighbor's farm or while fishing, the count and the task table stay as they are, but
    // the finished stories below are still handled.
    if (!GlobalData::instance()->isNeighbor() && !hud::isFishing())
    {
        updateTaskCount();
        if (taskTableLayer)
            taskTableLayer->resetNewTasks(added);
        setTaskExpand(true);
    }
    AutomationManager* const automation = AutomationManager::instance();
    if (automation->isAutomationPanelVisible())
        automation->hideAutomationButtonOnMakers();
    // The map goes back to its normal state, except where that would interrupt fishing or the
    // layout editor.
    if (!hud::isFishing() && !isEditingLayout())
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    isTaskChanged = true;

    CTaskService* const stories = CTaskService::instance();
    bool showsNext = false;
    // Ids without story data are skipped entirely. The flag showsNext collects over the loop, so
    // one finished story that asks for the next is enough.
    for (const int id : finished)
    {
        const TaskData* const story = stories->getStoryData(id);
        if (!story)
            continue;
        announceFinished(id, *story);
        GlobalData::instance()->setIsTaskCompleted(true);
        showsNext |= story->getBoolValue("show_next");
        controllers()->getNotificationContext()->checkToPopNotificationPrompt(id, false, 0);
        controllers()->getSNSManager()->logTaskFinished(id);
    }
    // A loop of its own, so that Lua hears of the first story only after all of them have been
    // announced. With stories A and B the order is: announce A, announce B, Lua A, Lua B.
    for (const int id : finished)
        if (const TaskData* const story = stories->getStoryData(id))
            getApp()->getLuaService()->executeOnTaskCompleted(id, story->getStoryType());
    // Only the first new story is offered, however many were added. The test for empty must come
    // before front().
    if (showsNext && !added.empty() && !hud::isFishing())
        autoShowNextTask(added.front());
}

void HUDLayer::onSubTaskCompleted(const std::set<TaskProgressData>& progress)
{
    // While fishing, progress is dropped here altogether: no prompt, no change of the map state
    // and no script call.
    if (hud::isFishing())
        return;
    std::vector<int> stories; // ascending, as the set is
    // Duplicates stay in: a story with two steps in the set is listed twice, and the script at the
    // end is then called twice for it.
    for (const TaskProgressData& step : progress)
        stories.push_back(step.storyId);
    // The notification prompts are checked only while the task table exists, not just the refresh
    // of the table itself.
    if (taskTableLayer)
    {
        for (const TaskProgressData& step : progress)
            controllers()->getNotificationContext()->checkToPopNotificationPrompt(step.storyId, true,
                                                                                  step.subTaskIndex);
        taskTableLayer->resetSubTaskCompleted(stories);
    }
    GameMap* const map = mapOnScreen();
    // Automated machines bring stories forward while the player holds something else.
    if (map && !map->getMapEditLayer() && !map->getMovingObj())
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    isTaskChanged = true;
    setTaskExpand(true);
    for (const int id : stories)
        CLuaHelper::executeGlobalFunction("common/game/eventReact.lua", "onEventLua_onSubTaskCompleted", {id});
}

void HUDLayer::autoShowNextTask(int storyId)
{
    // The reference matters: setupTask below gets the address of an element in the service's own
    // vector. In a local copy that element would end with this method.
    std::vector<StoryData>& stories = CTaskService::instance()->getCurrStories();
    // The search runs from the back, so if several entries match, the latest one is taken.
    const auto found = std::find_if(stories.rbegin(), stories.rend(), CStoryPredicate(storyId));
    if (found == stories.rend() || CTaskIntroductionLayer::getHaveAddedInQueue())
        return;
    CTaskIntroductionLayer* const panel = CTaskIntroductionLayer::create();
    if (!panel)
        return;
    constexpr int onceNoPanelIsOpen = -1;
    // Set only after the panel was created. If it were set earlier, a failed create would leave
    // the flag on, and later calls would return at the check above.
    CTaskIntroductionLayer::setHaveAddedInQueue(true);
    panel->setupTask(&*found);
    panel->setShowInQueue(true);
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, popupZOrder, onceNoPanelIsOpen, false, true);
}

void HUDLayer::updateTaskCount()
{
    // Only the label is tested, so the badge has to exist whenever the label does.
    if (!taskCountLabel)
        return;
    const int count = controllers()->getTLMissionController()->getContext()->countCurStorys();
    taskCountLabel->setString(std::to_string(count));
    // A mask of true hides the badge, so a count of 0 shows no badge at all.
    taskCountBadge->setVisibilityMask(count == 0);
}

void HUDLayer::addDailyQuestNumNode()
{
    if (!taskBtn)
        return;
    constexpr int aboveIcon = 101;
    const Size size = taskBtn->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // Both marks start hidden and carry their own tags, by which they can be found on the button
    // later.
    const std::pair<Node*, int> marks[] = {
        {hud::textures()->spriteWithFrameNameSafe("red_small.png"), HUDTag::dailyQuestPoint},
        {Label::create("0", font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(9)),
         HUDTag::dailyQuestCount}};
    for (const auto& [mark, tag] : marks)
    {
        // The place is a share of the button's size. On a button of 100 by 80 both marks sit at
        // (90, 16), the number over the point.
        mark->setPosition(0.9f * size.width, 0.2f * size.height);
        mark->setVisible(false);
        taskBtn->addChild(mark, aboveIcon, tag);
    }
}

// Messages

void HUDLayer::showMessageBtn()
{
    if (!messageBtn)
        return;
    // During a guide the button is not brought up here, but the badge below is still kept up to
    // date.
    if (!hud::isInGuide())
        messageBtn->setVisible(true);
    const int count = GlobalData::instance()->getMessageCount();
    // With no messages, the badge and label are removed and both pointers cleared, so that the
    // next positive count builds a fresh pair.
    if (count < 1)
    {
        if (messageCountBadge)
            messageBtn->stopAllActions(); // it may jump for an important message
        // The label goes first because it is a child of the badge.
        for (Node* const node : {static_cast<Node*>(messageCountLabel), static_cast<Node*>(messageCountBadge)})
            if (node)
                node->removeFromParent();
        messageCountLabel = nullptr;
        messageCountBadge = nullptr;
        return;
    }

    constexpr int most = 99;
    constexpr int aboveIcon = 101;
    const bool isMany = count > most;
    // The text is capped: 99 gives "99", while 100 and above give "99+".
    const std::string text = isMany ? std::to_string(most) + "+" : std::to_string(count);
    if (messageCountLabel)
        messageCountLabel->setString(text);
    // Badge and label are built on the first positive count only. Later calls find them and just
    // change the text.
    if (!messageCountBadge)
    {
        const Size size = messageBtn->getContentSize();
        messageCountBadge = hud::textures()->spriteWithFrameNameSafe("red_big.png");
        // The badge sits near a corner of the button: at (88, 12) if the button measures 100 by
        // 100.
        messageCountBadge->setPosition(0.88f * size.width, 0.12f * size.height);
        messageBtn->addChild(messageCountBadge, aboveIcon);

        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(9);
        const Size badge = messageCountBadge->getContentSize();
        messageCountLabel = Label::create(text, font.fontFile, static_cast<float>(font.size));
        messageCountLabel->setPosition(badge.width / 2, badge.height / 2);
        messageCountLabel->setScale(isMany ? 0.8f : 1);
        messageCountBadge->addChild(messageCountLabel, 1, 0);
    }
    // The badge surely exists by now, which updateEnhanceHudStatus needs in order to do anything.
    updateEnhanceHudStatus();
}

void HUDLayer::updateEnhanceHudStatus()
{
    // The badge also vouches for the button: showMessageBtn creates it only after finding
    // messageBtn, so the button is used below without a test.
    if (!messageCountBadge)
        return;
    if (!GlobalData::instance()->getHasUnReadSystemEnhanceMsg())
    {
        messageBtn->stopAllActions();
        messageCountBadge->removeChildByTag(unreadGlowTag);
        return;
    }
    // The glow doubles as the sign that the button is jumping already. Without this check each
    // call would add another glow and another jump.
    if (messageCountBadge->childByTag(unreadGlowTag))
        return;
    addUnreadGlow(messageCountBadge);
    GameUtil::rapidJumpAction(messageBtn);
}

void HUDLayer::updateUnreadSupportMessagesCount(int count)
{
    // The count is stored before looking for the HUD, so it is kept even if there is none at the
    // moment, and updateVisitRewardUnReadPot can read it later.
    s_unreadMsgCount = count;
    // The answer may come after the farm has gone.
    if (HUDLayer* const layer = GameScene::hasInstance() ? hudOnScreen() : nullptr)
        layer->scheduleOnce({layer, &HUDLayer::updateHelpMsgStatus}, 0);
}

void HUDLayer::updateVisitRewardUnReadPot()
{
    constexpr int pointTag = 20161215;
    CLuaHelper::Values ignored;
    CLuaHelper::executeGlobalFunction("visit_reward/controller.lua", "visit_reward_complete", ignored, 1);
    const bool isSnowNew = GlobalData::instance()->getConfigData()->getIsSnowEnable() &&
                           !ServerStoredData::instance()->getBoolForKey("snow_switch_seen", false);
    // Either reason is enough for the point: an unread support message, or a snow switch that is
    // enabled and has not been seen yet.
    const bool isWanted = s_unreadMsgCount >= 1 || isSnowNew;
    if (settingBtn)
    {
        // The tag makes this repeatable: the point is added only if it is not there, and removed
        // once neither reason holds.
        if (!isWanted)
            settingBtn->removeChildByTag(pointTag);
        else if (!settingBtn->childByTag(pointTag))
        {
            const Size size = settingBtn->getContentSize();
            Sprite* const point = hud::textures()->spriteWithFrameNameSafe("red_small.png");
            point->setPosition(0.8f * size.width, 0.8f * size.height);
            settingBtn->addChild(point, BIGGER_ZORDER, pointTag);
        }
    }
    // If the settings panel is open, it brings its own mark up to date as well.
    if (auto* const panel = GameScene::sharedInstance()->findPanel<NewSettingLayer>("NewSettingLayer"))
        panel->updateVisitRewardUnReadPot();
}

// The shop

void HUDLayer::updateStoreButton()
{
    const bool isOnWater = hud::isOnWater();
    if (hud::isVisit() || !shopBtn)
        return;
    Node* icon = nullptr;
    // The mystery picture is wrapped in a node as large as the usual shop icon, so that the button
    // and the setup items deal with the same size in both cases.
    if (shouldShowMysteryStoreButton())
    {
        Sprite* const picture = hud::textures()->spriteWithFrameNameSafe("menu_mystery.png");
        // This sprite is never added to a parent; it is made just to measure the usual icon.
        const Size room = hud::textures()->spriteWithFrameNameSafe("panelui_sto.png")->getContentSize();
        const Size size = picture->getContentSize();
        icon = Node::create();
        icon->setContentSize(room);
        icon->setAnchorPoint({0.5f, 0.5f});
        // The smaller ratio keeps the whole picture inside. A picture of 120 by 60 in a room of 60
        // by 60 gets min(0.5, 1) = 0.5 and shows as 60 by 30.
        picture->setScale(std::min(room.width / size.width, room.height / size.height));
        picture->setPosition(room.width / 2, room.height / 2);
        icon->addChild(picture);
    }
    else
        icon = hud::textures()->spriteWithFrameNameSafe(isOnWater        ? "panelui_resort_sto.png"
                                                        : isOnHomeFarm() ? "panelui_sto.png"
                                                                         : "panelui_shop_island.png");

    const GameMap* const map = mapOnScreen();
    // While the map is in its move state, the two bars are left alone. Otherwise exactly one of
    // them is asked for: resort points on water, landscape on land.
    if (statusPanel && !(map && map->getState() == GameMapState_move))
    {
        hud::show(statusPanel->childByTag(HUDTag::landscapeBar), !isOnWater);
        hud::show(statusPanel->childByTag(HUDTag::resortPointBar), isOnWater);
        showLandscapeBar(); // It comes with the first road only.
    }

    constexpr int iconZOrder = 100;
    const Size size = shopBtn->getContentSize();
    // The old icon must go before the new one comes under the same tag, or the two would lie on
    // top of each other.
    shopBtn->removeChildByTag(HUDTag::buttonIcon);
    icon->setPosition(size.width / 2 + 2, size.height / 2);
    shopBtn->addChild(icon, iconZOrder, HUDTag::buttonIcon);
    // The setup items hold a pointer to the icon of their button. It has to follow the exchange,
    // since the icon it pointed to has just been removed.
    for (int i = 0; i < setupItemCount; ++i)
        if (setupItems[static_cast<size_t>(i)].item == shopBtn.get())
            setupItems[static_cast<size_t>(i)].icon = icon;

    if (!isOnHomeFarm())
        showPlowIcon();
}

bool HUDLayer::shouldShowMysteryStoreButton()
{
    constexpr const char* kind = "general";
    CMysteryStoreController* const store = controllers()->getMysteryStoreController();
    const RefreshConfig* const refreshes = store->getRefreshConfigbyKind(kind);
    // The null test comes first because the last condition reads through the pointer. As soon as
    // refreshedFreeTimes is no longer 0, the next updateStoreButton goes back to the usual icon.
    return refreshes && GlobalData::instance()->getConfigData()->getEnableMysStoreButtonShow() &&
           hud::playerLevel() >= store->getKindUnlockLevel(kind) && refreshes->refreshedFreeTimes == 0;
}

bool HUDLayer::isAutoBargainOn()
{
    return CLuaHelper::askBool("npc_system/controller.lua", "isNpcAutoBargainOn");
}

// Money

void HUDLayer::onAddMoney(int amount)
{
    constexpr float seconds = 1;
    // The amount is replaced, not added up: 50 followed by 20 before the timer fires leaves 20 for
    // the dialog.
    addedMoney = amount;
    schedule({this, &HUDLayer::showShareDialogIfNeed}, seconds);
}

void HUDLayer::showShareDialogIfNeed(float)
{
    // A scheduled method repeats, so it takes itself off the schedule on its first run. Without
    // this the dialog would be asked for every second.
    unschedule({this, &HUDLayer::showShareDialogIfNeed});
    controllers()->getFeedRewardController()->showShareDialogIfNeed("RC_Reward", addedMoney);
}

// Both arguments are ignored. The figure is read from the player data, and the alert comes only
// when it is exactly 0.
void HUDLayer::opChanged(int, bool)
{
    if (GlobalData::instance()->getPlayerData()->getOP() == 0)
        QMAlertWindow::Show(HUDTag::noOPAlert, Zentik::localized("NOT_ENOUGH_OP"), this, Zentik::localized("OK"),
                            Zentik::localized("cancel"))
            ->showIcon(IconType_OP);
}

// What guides hide and show

void HUDLayer::setStoreBtnVisible(bool visible)
{
    showSmoothly(barnBtn, visible);
}

void HUDLayer::setShopBtnVisible(bool visible)
{
    showSmoothly(shopBtn, visible);
}

void HUDLayer::setMenuBtnVisible(bool visible)
{
    showAndFadeIn(menuBtn, visible);
}

void HUDLayer::setToolsBtnVisible(bool visible)
{
    showAndFadeIn(toolsBtn, visible);
}

void HUDLayer::setTaskBtnVisible(bool visible)
{
    // On level 1 the button stays hidden even when asked for, while the table follows the request
    // at any level.
    showSmoothly(taskBtn, visible && hud::playerLevel() > 1);
    showSmoothly(taskTableLayer, visible);
    // The badge needs the table too: without a table, or with one whose getVisibility is 0, it
    // stays hidden.
    hud::show(taskCountBadge, visible && taskTableLayer && taskTableLayer->getVisibility() != 0);
}

void HUDLayer::setRightBtnsVisible(bool visible)
{
    for (engine::MenuItemSprite* const button :
         {settingBtn.get(), giftBoxBtn.get(), neighborBtn.get(), messageBtn.get()})
    {
        showAndFadeIn(button, visible);
        // These buttons are disabled as well as hidden, unlike those handled by the setters above.
        if (button)
            button->setEnabled(visible);
    }
    hud::show(messageCountLabel, visible);
    hud::show(messageCountBadge, visible);
}

void HUDLayer::setBatchProductVisible(bool visible)
{
    showAndFadeIn(childByTag(HUDTag::batchProduction), visible);
}

void HUDLayer::setOnlineGiftVisible(bool visible)
{
    COnlineGiftPackageLayer* const gift = getOnlineGiftLayer();
    if (!gift)
        return;
    gift->setVisible(visible);
    gift->setTouchEnabled(visible);
    // The panel is registered with the layout manager only while it is shown, and taken out again
    // when hidden.
    if (visible)
        layoutManager->addHUDItem(gift->getPanel(), 0);
    else
        layoutManager->removeHUDItem(gift->getPanel());
}

// Pictures and figures

void HUDLayer::setShowFPS(bool show)
{
    // The per-frame update runs only while the figure is shown. The label is created on the first
    // showing and kept, so later calls just switch its visibility.
    if (!show)
        unscheduleUpdate();
    else
    {
        scheduleUpdate();
        if (!fpsLabel)
        {
            const Size window = engine::Director::instance()->getWindowSize();
            const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(8);
            fpsLabel = Label::create("0", font.fontFile, static_cast<float>(font.size), {},
                                     engine::HorizontalAlignment::Right);
            // Anchored at its right edge, so a longer number grows to the left instead of leaving
            // the screen.
            fpsLabel->setAnchorPoint({1, 0.5f});
            fpsLabel->setPosition(window.width - hud::adjusted(6) - hud::roundedCorner(),
                                  window.height - hud::adjusted(38));
            fpsLabel->enableStroke({0, 0, 0}, 1);
            addChild(fpsLabel);
        }
    }
    hud::show(fpsLabel, show);
}

Node* HUDLayer::createSimpleHUD()
{
    const Size window = engine::Director::instance()->getWindowSize();
    // The picture is as large as the window, so the nodes can be drawn at the positions they have
    // on the screen.
    engine::RenderTexture* const picture =
        engine::RenderTexture::create(static_cast<int>(window.width), static_cast<int>(window.height));
    if (!picture)
        return nullptr;
    picture->setPosition(window.width / 2, window.height / 2);
    const Point inset(hud::adjusted(hud::roundedCorner()), 0);
    // Only what is visited between begin and end lands in the picture, and later nodes cover
    // earlier ones: status panel, avatar icon, its frame, then the unfold button.
    picture->begin();
    if (statusPanel)
        statusPanel->visit();
    for (Node* const node : {avatarIcon.get(), avatarFrame.get()})
        if (node)
        {
            // The node is moved by the inset just for this one drawing and put back at once, so
            // the live HUD does not shift.
            const Point home = node->getPosition();
            node->setPosition(home + inset);
            node->visit();
            node->setPosition(home);
        }
    if (infoUnfoldBtn)
        infoUnfoldBtn->visit();
    picture->end();
    return picture;
}
