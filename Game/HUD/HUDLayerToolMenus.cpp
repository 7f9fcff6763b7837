/*
 * Runs the tool buttons of the HUD, the seed picker that pushes the HUD aside, the marks on the
 * tools and the help button of the automation mode. `foldButtons` starts the slides and raises
 * `toolMenuFolding`, and the callbacks at their end lower it and show or hide what goes with the
 * tools. `moveMenu` works the same way with `isMenuMoving` and `finishedMove`, while `isMenuMoved`
 * tells which side the HUD is on. Slides are relative moves, so they must start from a known place
 * and must not overlap.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/SeedPicker/PriorityNode.h"
#include "Game/Goods/Shop/SeedPicker/SeedsShopLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/OPGuide.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/CHUDLBBtnManager.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/UI/Widget/LayerButton.h"
#include "Library/Util/CSingleton.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
constexpr float slideSeconds = 0.3f;

// Tags of the marks, by which `setMark` finds them again. The bargain button can carry a red point
// and a lock, so these need different numbers.
enum RedPoint
{
    RedPointSell = 206,
    RedPointStorage,
    RedPointAutomation,
    RedPointMove,
    RedPointTools,
    RedPointBargain = 1005,
    LockBargain = 1006
};

void showButton(MenuItemSprite* button, bool visible)
{
    if (!button)
        return;
    // Disabled as well as hidden, so that the two states always go together.
    button->setVisible(visible);
    button->setEnabled(visible);
}

/// A mark on a button: made when it is first needed.
bool setMark(MenuItemSprite* item, bool on, int tag, const char* frame, const Point& place)
{
    constexpr int aboveIcon = 101;
    if (!item)
        return false;
    Node* mark = item->childByTag(tag);
    // A mark that has never been on isn't built at all. Its place is set only here, so a later
    // change in the button's size doesn't move it.
    if (!mark && on)
    {
        mark = hud::textures()->spriteWithFrameNameSafe(frame);
        mark->setPosition(place);
        item->addChild(mark, aboveIcon, tag);
    }
    hud::show(mark, on);
    // A missing button has given false above, so it can't light the red point on the tools button.
    return on;
}
}

// The tools slide out to the left, and a column of others rises above them

void HUDLayer::foldButtons(int menu, bool fold)
{
    // The height of this button sets the length of every step, so nothing slides without it.
    if (!toolsBtn)
        return;
    // Unfolding counts as 1. The tools then go by a negative x, to the left, and the extras by a
    // positive y, up; folding turns both round.
    const float way = fold ? -1.f : 1.f;
    float step = 0;
    if (menu == toolMenu)
    {
        // Has to come before `toolMenuFolded` changes, since it works only while the menu is
        // folded. It clears any drift before the relative moves begin.
        resetToolsPosition();
        hud::show(foldBack1, true);
        SkillManager::sharedInstance()->setPlayLayerVisible(fold, true);
        // Already in the state asked for: sliding again would carry the tools a second row away.
        if (toolMenuFolded == fold)
            return;
        toolMenuFolded = fold;
        if (fold)
            removeFromInspector();
        else
            addToInspector();
        if (foldBack1)
        {
            // Scaling and moving by half the width together keep the right edge still if the node
            // is anchored at its centre. At a width of 200 it goes 100 to the left when unfolding
            // and 100 back when folding.
            foldBack1->runAction(engine::ScaleTo::create(slideSeconds, fold ? 0 : 1, 1));
            foldBack1->runAction(
                engine::MoveBy::create(slideSeconds, {-way * foldBack1->getContentSize().width / 2, 0}));
        }
        relocateBPLayer(-1);
        showSkillLayer(fold);
        // For a button 100 high the step is 94.5, so the third tool ends 283.5 to the left. For
        // another menu the step stays 0.
        step = 1.05f * 0.9f * toolsBtn->getContentSize().height;
    }
    if (!fold && !isOnHomeFarm())
        showPlowIcon();

    // Raised before the slides start, because their callbacks lower it.
    toolMenuFolding = true;
    if (menu == toolMenu && toolItems)
        for (int i = 0; i < static_cast<int>(toolItems->count()); ++i)
            slideTool(static_cast<MenuItemSprite*>(toolItems->objectAtIndex(i)),
                      {-way * step * static_cast<float>(i + 1), 0}, fold);
    const int extras = slideExtraTools(way * step, fold);
    // Stretched to the length of the column: with two extras, a step of 94.5 and a width of 100
    // the scale is 1.89. Without extras it is 0.
    if (menu == toolMenu && foldBack2)
        foldBack2->runAction(engine::ScaleTo::create(
            slideSeconds, fold ? 0 : step * static_cast<float>(extras) / foldBack2->getContentSize().width, 1));
}

void HUDLayer::slideTool(MenuItemSprite* tool, const Point& way, bool fold)
{
    // Shown before it moves out. On the way in it stays visible until `finishedFold` hides it.
    if (!fold)
        tool->setVisible(true);
    // A tool on its way in can't be tapped.
    tool->setEnabled(!fold);
    // Folding passes the node along, since each tool hides itself at the end. Both callbacks
    // therefore run once for every tool that slides.
    engine::CallFunction* const end =
        fold ? engine::CallFunction::create(engine::Callback<Node*>(this, &HUDLayer::finishedFold))
             : engine::CallFunction::create({this, &HUDLayer::finishedShow});
    tool->runAction(engine::Sequence::create({engine::MoveBy::create(slideSeconds, way), end}));
}

/// How many there are.
int HUDLayer::slideExtraTools(float step, bool fold)
{
    const bool hasGallery = galleryEnabled && GlobalData::instance()->getPlayerData()->getLevel() >= galleryUnlockLevel;
    int count = 0;
    if (!extraToolItems)
        return count;
    for (engine::Object* const object : *extraToolItems)
    {
        auto* const tool = static_cast<MenuItemSprite*>(object);
        // A locked gallery takes no place in the column: if it is the second of three, the third
        // goes to the second place.
        if (tool->getTag() == HUDTag::gallery && !hasGallery)
            continue;
        // Counted before the slide, so the first extra stands one step away and not on the tools'
        // row.
        ++count;
        slideTool(tool, {0, step * static_cast<float>(count)}, fold);
    }
    return count;
}

/// On the island's water the plow digs ponds.
void HUDLayer::showPlowIcon()
{
    Node* const icon = plowBtn ? plowBtn->childByTag(HUDTag::buttonIcon) : nullptr;
    auto* const sprite = dynamic_cast<engine::Sprite*>(icon);
    const bool isWater = hud::isOnWater();
    // Without the frame the icon stays as it is.
    if (engine::SpriteFrame* const frame =
            engine::SpriteFrameCache::instance()->frame(isWater ? "panelui_icon12.png" : "panelui_icon3.png");
        sprite && frame)
        sprite->setDisplayFrame(frame);
}

void HUDLayer::resetToolsPosition()
{
    // Tools that are out must stay where they are, or the next fold would carry them past their
    // place.
    if (!toolMenuFolded)
        return;
    for (const engine::Ref<engine::Array>& items : {toolItems, extraToolItems})
    {
        if (!items)
            continue;
        // Folded tools all lie on one spot, the storage button's, and fan out from there.
        for (engine::Object* const item : *items)
            static_cast<Node*>(item)->setPosition(storageBtnPos);
    }
    if (foldBack1)
        foldBack1->setPosition(foldBack1Pos);
    if (foldBack2)
        foldBack2->setPosition(foldBack2Pos);
}

void HUDLayer::finishedFold(Node* item)
{
    // In the edit mode the other buttons stay hidden after the fold.
    if (!editMode)
        showExtraMenus();
    if (auto* const tool = dynamic_cast<engine::MenuItem*>(item))
    {
        // Enabled again although hidden, undoing what `slideTool` did at the start of the fold.
        tool->setEnabled(true);
        tool->setVisible(false);
    }
    toolMenuFolding = false;
    // The message button comes back only when the map is in its normal state, not in the middle of
    // some other mode.
    const GameMap* const map = mapOnScreen();
    if (map && map->getState() == GameMapState_normal)
        showMessageBtn();
}

void HUDLayer::finishedShow()
{
    constexpr float soon = 0.1f;
    toolMenuFolding = false;
    // This runs once per tool, but the first call clears the request below, so the lesson is
    // scheduled a single time.
    if (!CTaskGuideLayer::getIsNeedFocusPlowMenu())
        return;
    schedule({this, &HUDLayer::focusPlowMenu}, soon);
    CTaskGuideLayer::setIsNeedFocusPlowMenu(false);
}

void HUDLayer::focusPlowMenu(float)
{
    // Takes itself off the schedule, which would otherwise call it again every tenth of a second.
    unschedule({this, &HUDLayer::focusPlowMenu});
    if (CTaskGuideLayer* const guide = CTaskGuideLayer::instance())
        guide->focusPlowMenu();
}

void HUDLayer::resetMenuFold()
{
    // Ignored during a slide, as a second one would start from halfway. The info and currency
    // groups are then left alone too.
    if (toolMenuFolding)
        return;
    hud::show(extraPanel, false);
    if (!toolMenuFolded)
        foldButtons(toolMenu, true);
    foldInfoGroup();
    foldCurrencyGroup();
}

bool HUDLayer::respondToBackBtn()
{
    if (!toolMenuFolded && !toolMenuFolding)
        foldButtons(toolMenu, true);
    // True even when there was nothing to fold.
    return true;
}

// What goes with them

void HUDLayer::showExtraMenus()
{
    // While the tools are out, or in a guide, these buttons stay as they are.
    if (!toolMenuFolded || CGuideService::sharedInstance()->isInGuideMode())
        return;
    for (const Item& button : {neighborBtn, settingBtn, giftBoxBtn})
        showButton(button, true);
    // Only one of the two farm buttons shows at a time: the first away from home, the second at
    // home.
    hud::show(switchFarmBtn, !isOnHomeFarm());
    hud::show(secondFarmBtn, isOnHomeFarm());
    hud::show(stoveTimerTipBtn, true);
    hud::show(getSpecialPromotionBtn(), true);
    isShowHUDLayout(true);
    isTouchHUDLayout(true);
}

void HUDLayer::hideExtraMenus()
{
    for (const Item& button : {neighborBtn, settingBtn, giftBoxBtn})
        showButton(button, false);
    // Both farm buttons are hidden, whichever was showing. Unlike `showExtraMenus`, this has no
    // condition.
    for (Node* const node : {static_cast<Node*>(stoveTimerTipBtn.get()), static_cast<Node*>(switchFarmBtn.get()),
                             static_cast<Node*>(secondFarmBtn.get()), getSpecialPromotionBtn()})
        hud::show(node, false);
    isShowHUDLayout(false);
    isTouchHUDLayout(false);
}

void HUDLayer::hideMenus()
{
    hud::show(barnBtn, true);
}

void HUDLayer::setMenuVisible(bool visible)
{
    hud::show(childByTag(HUDTag::root)->childByTag(HUDTag::mainMenu), visible);
    hud::show(statusPanel, visible);
    hud::show(taskTableLayer, visible);
    // The badge follows the state of the task table and not `visible`, and it is hidden when there
    // is no table.
    hud::show(taskCountBadge, taskTableLayer && taskTableLayer->getVisibility() != 0);
}

void HUDLayer::setTaskExpand(bool expand)
{
    if (!taskTableLayer)
        return;
    // If the state has to change, a lesson sets the table directly and otherwise the task button's
    // own action does it. An open table asked to open is reloaded; a closed one asked to close is
    // left alone.
    const bool isExpanded = taskTableLayer->getVisibility() == VisibilityExpand;
    // In a lesson the button does nothing.
    if (expand != isExpanded && CGuideService::sharedInstance()->getGuideLayer())
        taskTableLayer->setVisiblity(expand ? VisibilityExpand : VisibilityCollapse);
    else if (expand != isExpanded)
        menuCallback(taskBtn);
    else if (expand)
        taskTableLayer->reload();
}

// The seed picker

void HUDLayer::moveMenu(bool rareSeeds, bool waterMap, bool cropHarvester)
{
    Node* const root = childByTag(HUDTag::root);
    // One call opens the picker and the next closes it. A call during the slide is dropped, for a
    // relative move from halfway would leave the HUD in the wrong place.
    if (isMenuMoving || !root)
        return;
    // Made at the first use, then kept as a child and found by its tag.
    auto* picker = dynamic_cast<SeedsShopLayer*>(childByTag(HUDTag::seedPicker));
    if (!picker)
    {
        picker = SeedsShopLayer::create();
        if (!picker)
            return;
        addChild(picker, 0, HUDTag::seedPicker);
    }

    const float width = std::floor(picker->getTableSize().width);
    const float windowWidth = engine::Director::instance()->getWindowSize().width;
    // Up to the flip below `isMenuMoved` still holds the old state, so true means that the picker
    // is closing.
    if (isMenuMoved)
    {
        Zentik::CSingleton<CDuzovazereController>::instance()->setInDuzovazereMode(false);
        removeChildByTag(HUDTag::priorityNode); // else the next tap on the farm would open the picker again
    }
    // A table 300.7 wide gives 300: the HUD goes 300 left to open and 300 right to close.
    root->runAction(engine::Sequence::create({engine::MoveBy::create(slideSeconds, {isMenuMoved ? width : -width, 0}),
                                              engine::CallFunction::create({this, &HUDLayer::finishedMove})}));
    // Moved on its own and to fixed places, not by a distance: at a window width of 960 it goes to
    // -480, and back to 0.
    if (taskTableLayer)
        taskTableLayer->runAction(engine::MoveTo::create(slideSeconds, {isMenuMoved ? 0 : -windowWidth / 2, 0}));
    // From here on the flag tells the new state, so the conditions below read the other way round
    // from those above.
    isMenuMoved = !isMenuMoved;
    isMenuMoving = true;
    // The screen's edge would cut these bars and buttons in two.
    if (!isMenuMoved)
        showHUDBar(true);
    else if (statusPanel)
        for (const int tag : {HUDTag::expBar, HUDTag::landscapeBar, HUDTag::resortPointBar})
            hud::show(statusPanel->childByTag(tag), false);
    for (const HUDItem& item : lbBtnManager->getHudItems())
        if (item.node)
            item.node->setVisibilityMask(isMenuMoved);
    picker->moveMenu(rareSeeds, waterMap, cropHarvester);
    relocateBPLayer(-1);
    SkillManager::sharedInstance()->setPlayLayerVisible(!isMenuMoved, true);
}

void HUDLayer::finishedMove()
{
    // The node is added only when the picker has come to rest open. `moveMenu` takes it away as
    // soon as closing starts.
    isMenuMoving = false;
    if (isMenuMoved)
        addChild(PriorityNode::node(), 0, HUDTag::priorityNode);
}

// Marks on the tools

void HUDLayer::updateToolsBtn(int)
{
    CGuideService* const guide = CGuideService::sharedInstance();
    // The unlocked state of each feature decides the lock, and its pending first lesson decides
    // the red point.
    const struct
    {
        MenuItemSprite* button;
        const char* feature;
        Node* lock;
        int redPoint;
    } tools[] = {{automationBtn, "automation", automationLockIcon, RedPointAutomation},
                 {sellBtn, "sell_map_item", sellLockIcon, RedPointSell},
                 {storageBtn, "warehouse_save_item", storageLockIcon, RedPointStorage},
                 {moveBtn, "move_rotate", moveLockIcon, RedPointMove}};
    bool hasNews = false;
    for (const auto& tool : tools)
    {
        const bool isUnlocked = guide->isFeatureUnlocked(tool.feature);
        hud::show(tool.lock, !isUnlocked);
        // The marks are gathered with `|=`, which calls the right side every time. A
        // short-circuiting `||` would leave the later buttons without an update once one has news.
        if (tool.lock && isUnlocked)
            hasNews |= setRedPointOnMenu(tool.button, guide->isFeatureNeedFTUE(tool.feature), tool.redPoint);
    }
    if (autoBargainBtn)
    {
        const ServerStoredData* const flags = ServerStoredData::instance();
        // The bargain needs both the invited helper's flag and the VIP unlock. Until then the lock
        // shows; afterwards the red point does, until the bargain has been turned on once, so the
        // two never show together.
        const bool isReady =
            flags->getBoolForKey("has_invite_npc", false) && VipManager::instance()->isAutoBargainUnlock();
        setLockIconOnMenuItem(autoBargainBtn, !isReady, LockBargain);
        hasNews |= setRedPointOnMenu(autoBargainBtn, isReady && !flags->getBoolForKey("has_turn_on_bargain", false),
                                     RedPointBargain);
    }
    // The tools button gathers the news of the others, which can't be seen while the menu is
    // folded.
    setRedPointOnMenu(toolsBtn, hasNews, RedPointTools);
}

bool HUDLayer::setRedPointOnMenu(MenuItemSprite* item, bool on, int tag)
{
    const Size size = item ? item->getContentSize() : Size();
    // The move button measures its height by its width. For a button of 100 by 120 the point
    // stands at 88, 88 there and at 88, 105.6 on any other.
    const float height = item == moveBtn ? size.width : size.height;
    return setMark(item, on, tag, "red_small.png", {0.88f * size.width, 0.88f * height});
}

bool HUDLayer::setLockIconOnMenuItem(MenuItemSprite* item, bool on, int tag)
{
    // An empty size stands in for a missing button, and `setMark` then does nothing.
    const Size size = item ? item->getContentSize() : Size();
    return setMark(item, on, tag, "panelui_lock.png", {0.8f * size.width, 0.88f * size.height});
}

// Where the tools stand once they are out

Point HUDLayer::getPlowBtnUnfoldedPos()
{
    const Node* const menu = childByTag(HUDTag::root)->childByTag(HUDTag::mainMenu);
    if (!menu || !toolsBtn)
        return {};
    // Worked out from the tools button and not read from the plow, so it holds while the tools are
    // still folded or sliding. For a height of 100 it lies 472.5 to the left of the tools button.
    const float height = toolsBtn->getContentSize().height;
    return menu->convertToWorldSpace(toolsBtnPos - Point(1.05f * 4.5f * height, 0));
}

Point HUDLayer::getMoveBtnPosition()
{
    // One button height to the right of the plow; the sell button below is three.
    return getPlowBtnUnfoldedPos() + Point(toolsBtn ? toolsBtn->getContentSize().height : 0, 0);
}

Point HUDLayer::getSellBtnPosition()
{
    return getPlowBtnUnfoldedPos() + Point(toolsBtn ? 3 * toolsBtn->getContentSize().height : 0, 0);
}

// Help with the automation

void HUDLayer::showHelpBtnInEditMode(bool visible)
{
    if (GlobalData::instance()->isNeighbor() || hud::isFishing())
        return;
    if (!visible)
    {
        if (editHelpBtn)
            editHelpBtn->removeFromParent();
        // Forgotten at once, so that the next call with true builds a new button.
        editHelpBtn = nullptr;
        return;
    }
    // Repeated calls keep the button that is there.
    if (editHelpBtn)
        return;
    hud::textures()->loadTextureSheet("fx.plist");
    editHelpBtn = LayerButton::create("what.ccbi", "open", "idle", false);
    if (!editHelpBtn)
        return;
    editHelpBtn->setAnchorPoint({0.5f, 0.5f});
    // With this and the anchor in the middle, the position below is that of the button's centre.
    editHelpBtn->setIgnoreAnchor(false);
    editHelpBtn->setTarget({this, &HUDLayer::onHelpBtnClicked});
    editHelpBtn->setPosition(toolsBtnPos);
    childByTag(HUDTag::root)->addChild(editHelpBtn);
}

void HUDLayer::afterTransparentBtnShow()
{
    constexpr const char* feature = "automation";
    const GameMap* const map = mapOnScreen();
    // The player may have left the mode before the button has come.
    if (!map || map->getState() != GameMapState_automation)
        return;
    CGuideService* const guide = CGuideService::sharedInstance();
    showHelpBtnInEditMode(true);
    // The button is still missing here on a visit, while fishing or if it couldn't be created. The
    // lesson then isn't marked as done and can come another time.
    if (!editHelpBtn || !guide->isFeatureNeedFTUE(feature))
        return;
    if (CArrowGuideLayer* const arrow = CArrowGuideLayer::create(editHelpBtn, false, 0.2f, false))
    {
        arrow->setArrowRotation(0);
        addChild(arrow);
    }
    // Done before the refresh, which reads this state and so takes the red point off the
    // automation button, and off the tools button if nothing else is new.
    guide->setFeatureFTUEDone(feature);
    updateToolsBtn();
}

void HUDLayer::onHelpBtnClicked(engine::Object*)
{
    checkOPGuide(GlobalData::instance()->getPlayerData()->getLevel());
}
