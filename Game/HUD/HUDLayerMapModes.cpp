/*
 * Reshapes the HUD whenever the map changes its state, for instance to plowing, moving or selling.
 * onMapStateChanged leads: leaveMode clears what earlier states left, findMode describes the new
 * one, and setEditMode, enterMode and one of the two look methods then apply it. The order counts,
 * because later steps override the visibility that earlier ones set. Buttons slide between stored
 * home positions and places computed from them, so repeated changes do not add up. The item icon
 * on the state button is set at once by startDownloadCall or later by internetImageReady.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Render/ProgressTimer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/ModeTip.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Widget/LayerButton.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr float slideSeconds = 0.2f;
constexpr int stateIconTag = 100;
// Marks the downloads requested here, so that internetImageReady can tell them from those of other
// groups.
constexpr const char* stateIconGroup = "hudStateIcons";

void slide(Node* node, const Point& place)
{
    if (node)
        node->runAction(engine::MoveTo::create(slideSeconds, place));
}

/// What a mode of the map does to the HUD.
struct Mode
{
    // Editing sends the usual buttons away and Plain brings them back. Unchanged makes
    // onMapStateChanged stop early and mask the HUD instead.
    enum Look
    {
        Plain,
        Editing,
        Unchanged
    };
    Look look = Plain;
    const char* icon = nullptr; ///< on the button that ends the mode
    // If false, onMapStateChanged hides the button again that leaveMode has just shown.
    bool hasStateButton = true;
    bool hasCounters = true;
    bool hasItemIcon = false; ///< of what is placed or planted
};

// Fields left out of a result keep their defaults. For example, {Mode::Editing,
// "panelui_icon4.png"} means a state button, counters and no item icon.
Mode findMode(int state)
{
    switch (state)
    {
    case GameMapState_plow:
    {
        const bool isWater = hud::isOnWater();
        // The fourth value is hasCounters, so plowing shows the counters on the home farm only.
        return {Mode::Editing, isWater ? "panelui_icon12.png" : "panelui_icon3.png", true, isOnHomeFarm()};
    }
    case GameMapState_move:
        return {Mode::Editing, "panelui_icon2.png", true, false};
    case GameMapState_sell:
        return {Mode::Editing, "panelui_icon4.png"};
    case GameMapState_seed:
    case GameMapState_special_event:
    case GameMapState_addAnimal:
    case GameMapState_sprinkle:
        // No fixed icon is named here because the picture is that of the selected item, which
        // startDownloadCall fetches.
        return {Mode::Editing, nullptr, true, true, true};
    case GameMapState_ornament:
    case GameMapState_ornament_place:
    case GameMapState_ornament_script:
    case GameMapState_gear:
    case GameMapState_gear_place:
    case GameMapState_buy:
    case GameMapState_buy_place:
    case GameMapState_tree:
    case GameMapState_tree_place:
    case GameMapState_buildings:
    case GameMapState_placeBarnStorage:
    case GameMapState_useTreeStorage:
    case GameMapState_place_mystery:
    case GameMapState_collectable_move_out:
        return {Mode::Editing, nullptr, false, true, true};
    case GameMapState_storage:
        return {Mode::Editing, "panelui_ba.png", true, false};
    case GameMapState_automation:
        return {Mode::Editing, "panelui_automation.png"};
    case GameMapState_special:
    case GameMapState_batchProducing:
    case GameMapState_hideHUD:
    case GameMapState_treeStorage:
        return {Mode::Editing, nullptr, false};
    case GameMapState_register:
        return {Mode::Editing, "panelui_icon_gallery.png", true, false};
    case GameMapState_mapEdit:
        return {Mode::Editing};
    case GameMapState_collectable_move_in:
        return {Mode::Editing, "panelui_CollectableHouse.png"};
    case GameMapState_change_house_wall_floor:
        return {Mode::Unchanged};
    // The normal state ends up here, as does each state not listed above: plain look, state button
    // allowed, counters shown.
    default:
        return {};
    }
}
}

void HUDLayer::onMapStateChanged(int state)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // Loaded first, since the steps below create sprites from frame names.
    hud::textures()->loadTextureSheet("panelui.plist");
    leaveMode(state);
    const Mode mode = findMode(state);
    // leaveMode has already run at this point, so leftovers of the previous state are gone even
    // though the rest is skipped.
    if (mode.look == Mode::Unchanged)
        return hideAllButMoveSelection();
    // Lifts the masks that hideAllButMoveSelection may have set. Without this the HUD would stay
    // hidden after such a state.
    for (engine::Object* const child : *getChildren())
        static_cast<Node*>(child)->setVisibilityMask(false);

    setEditMode(mode.look == Mode::Editing);
    showHUDBar(mode.hasCounters);
    // Runs after leaveMode, so the icon belongs to the item selected for the new state.
    if (mode.hasItemIcon)
        startDownloadCall();
    // leaveMode shows the button for every state outside guides, so a state without one has to
    // hide it afterwards.
    if (!mode.hasStateButton)
        hud::show(stateBtn, false);
    enterMode(state);
    relocateBPLayer(state);
    // Only moving is labelled as going back; the other states are labelled as done.
    if (stateBtnLabel)
        stateBtnLabel->setString(Zentik::localized(state == GameMapState_move ? "menu_state_back" : "menu_state_done"));
    // editMode was set by setEditMode above, so the look chosen here matches the buttons and touch
    // handling switched there.
    if (editMode)
        showEditLook(state, mode.icon);
    else
        showPlainLook();
    SkillManager::sharedInstance()->setPlayLayerVisible(state == GameMapState_normal, true);
    showSkillLayer(state == GameMapState_normal);
}

/// Takes away what belonged to another mode.
void HUDLayer::leaveMode(int state)
{
    // The argument is the state being entered, so each condition below spares what the new state
    // goes on using. The caller has already made sure that there is a map.
    GameMap* const map = mapOnScreen();
    Node* const root = childByTag(HUDTag::root);
    modeTip::remove(this);
    // Cleared before setTransparentBtn, which picks its pictures by this flag.
    roadsEditing = false;
    if (state == GameMapState_normal)
        setTransparentBtn();
    // Two states are left out: in the normal one showPlainLook slides the button away from
    // wherever it is, and for automation enterMode places it.
    if (stateBtn && state != GameMapState_normal && state != GameMapState_automation)
        stateBtn->setPosition(stateBtnPos);
    hud::show(stateBtn, !hud::isInGuide());
    AutomationManager* const automation = AutomationManager::instance();
    if (state != GameMapState_automation && automation->isAutomationPanelVisible())
        automation->hideAutomationButtonOnMakers();
    if (state != GameMapState_move && state != GameMapState_sell)
        showBatchActionBtn(false);
    // Moving keeps the inspect or flat view. enterFlatMode counts on that: it enters the move
    // state first and toggles the view afterwards.
    if (state != GameMapState_move)
    {
        showMapEditButton(false);
        showRoadCharmInspectBtn(false);
        if (map->isRoadCharmInspectMode())
        {
            map->enterRoadCharmInspect(false);
            highLightRoadsEditButton(0);
        }
        else
            map->setFlatMode(false, true);
    }
    root->removeChildByTag(HUDTag::mapEditorHelp);
    root->removeChildByTag(HUDTag::guideHand);
    // The exchange empties the list as it is taken, so each node is unmasked once. Plowing and map
    // editing keep their nodes hidden and the list intact.
    if (state != GameMapState_plow && state != GameMapState_mapEdit)
        for (const engine::Ref<Node>& node : std::exchange(hiddenNodes, {}))
            node->setVisibilityMask(false);
    if (flatModeBtn)
    {
        flatModeBtn->unselected();
        flatModeBtn->setVisible(false);
    }
    setRoadsEditorVisible(false, false);
    if (state != GameMapState_plow)
    {
        removeChildByTag(HUDTag::roadItemPanel);
        removeRoadEditorGuideButton();
    }
}

void HUDLayer::enterMode(int state)
{
    GameMap* const map = mapOnScreen();
    switch (state)
    {
    case GameMapState_normal:
        return LandscapeDispManager::sharedInstance()->removeRoadStaticsPanel();
    case GameMapState_plow:
        if (isOnHomeFarm())
        {
            // Set before setTransparentBtn, so that the button gets its road pictures.
            roadsEditing = true;
            // If the map still reports the move state, the button keeps the picture it has.
            if (map->getState() != GameMapState_move)
                setTransparentBtn();
            setRoadsEditorVisible(true, false);
            // The tag of the button to light up is the editor's state counted from roadsSelect:
            // state 2 gives the tag two above it.
            if (const GameMapRoadsEditor* const editor = map->getRoadsEditor())
                highLightRoadsEditButton(editor->getRoadsEditState() + HUDTag::roadsSelect);
            highLightRoadsEditButton(HUDTag::roadsFlatMode, false);
            addRoadEditorGuideButton();
        }
        // Reached away from the home farm too, where it is the only step for plowing.
        return updateRoadsLockStatus();
    case GameMapState_move:
        showMapEditButton(GlobalData::instance()->getConfigData()->getIsMapEditorEnable());
        showBatchActionBtn(true);
        showRoadCharmInspectBtn(true);
        // Away from the home farm the flat view button starts unlit; on it, the highlight is left
        // as it was.
        if (!isOnHomeFarm())
            highLightRoadsEditButton(HUDTag::roadsFlatMode, false);
        return;
    case GameMapState_sell:
        return showBatchActionBtn(true);
    case GameMapState_automation:
        if (stateBtn)
            stateBtn->setPosition(stateBtnPos);
        return;
    case GameMapState_mapEdit:
        return addMapEditorGuideButton(false);
    default:
        return;
    }
}

void HUDLayer::hideAllButMoveSelection()
{
    // Masks rather than setVisible, so that the next onMapStateChanged can lift them in one sweep.
    // The move selection alone stays on the screen.
    for (engine::Object* const object : *getChildren())
        if (auto* const child = static_cast<Node*>(object); child->getTag() != HUDTag::moveSelection)
            child->setVisibilityMask(true);
}

/// The usual buttons leave the screen, and the one that ends the mode comes.
void HUDLayer::showEditLook(int state, const char* icon)
{
    constexpr float below = -50;
    // setEditMode has just brought this button in; the two tree storage states send it back.
    if (state == GameMapState_treeStorage || state == GameMapState_useTreeStorage)
        showTransparentBtn(false);
    if (icon)
        setIconImageSpriteFrame(icon);
    const auto slideOut = [](Node* button, const Point& home, float heights)
    {
        // The target is counted from the home position, not from where the button is now, so
        // repeated calls do not push it further. A button 80 high with its home at y = 40 goes to
        // 40 - 88 = -48.
        if (button)
            slide(button, home + Point(0, heights * button->getContentSize().height));
    };
    slideOut(barnBtn, barnBtnPos, -1.1f);
    slideOut(chatBtn, chatBtnPos, -1.1f);
    slideOut(toolsBtn, toolsBtnPos, -1.1f);
    slideOut(menuBtn, menuBtnPos, -1.1f);
    slideOut(shopBtn, shopBtnPos, -1.1f);
    slideOut(achievementTipBtn, achievementTipBtnPos, -1.5f);
    if (taskBtn && taskBtn->isVisible())
        slideOut(taskBtn, taskBtnPos, 1);
    // The casts give all entries one type, which a braced list in a range-for needs.
    for (Node* const node :
         {taskCountBadge.get(), static_cast<Node*>(messageBtn.get()), static_cast<Node*>(taskTableLayer.get()),
          static_cast<Node*>(specialBtn2.get()), static_cast<Node*>(specialBtn3.get()), collectStoryIcon.get()})
        hud::show(node, false);
    foldButtons(toolMenu, true);
    if (stateBtn)
    {
        // The button starts 50 below its place and rises from there, also when one edit state
        // follows another.
        stateBtn->setPosition(stateBtnPos + Point(0, below));
        slide(stateBtn, stateBtnPos);
    }
}

void HUDLayer::showPlainLook()
{
    constexpr float gap = 5;
    const bool isFree = !hud::isInGuide();
    hud::show(taskTableLayer, isFree);
    // The target lies a full button height plus the gap below home: with y = 40 and a height of 60
    // it is -25.
    if (stateBtn && stateBtn->isVisible())
        slide(stateBtn, {stateBtnPos.x, stateBtnPos.y - stateBtn->getContentSize().height - gap});
    // Home positions undo the shifts of showEditLook, whatever place the buttons have reached.
    slide(barnBtn, barnBtnPos);
    slide(chatBtn, chatBtnPos);
    slide(menuBtn, menuBtnPos);
    slide(shopBtn, shopBtnPos);
    slide(toolsBtn, toolsBtnPos);
    slide(achievementTipBtn, achievementTipBtnPos);
    if (taskBtn && taskBtn->isVisible())
        slide(taskBtn, taskBtnPos);
    // At a neighbor's farm or while fishing, the task badge and the messages are left as they are.
    if (!GlobalData::instance()->isNeighbor() && !hud::isFishing())
    {
        hud::show(taskCountBadge, taskTableLayer && taskTableLayer->getVisibility() != 0);
        showMessageBtn();
    }
    // showEditLook hides both special buttons, but only the one for the current promotion returns,
    // and not during a guide.
    const PromotionType promotion = controllers()->getPromotionController()->getPromotionType();
    if (promotion == kFourNovicePromotion)
        hud::show(specialBtn2, isFree);
    else if (promotion == kPackagePromotion)
        hud::show(specialBtn3, isFree);
    hud::show(collectStoryIcon, isFree);
}

void HUDLayer::setEditMode(bool on)
{
    editMode = on;
    if (on)
    {
        const GameMap* const map = mapOnScreen();
        hideExtraMenus();
        hud::show(taskBtn, false);
        // The callback is passed for automation only; other states slide the button in without a
        // follow-up.
        showTransparentBtn(true, map && map->getState() == GameMapState_automation
                                     ? engine::Callback<>(this, &HUDLayer::afterTransparentBtnShow)
                                     : engine::Callback<>());
    }
    else
    {
        // The same level rule as in setTaskBtnVisible: no task button on level 1.
        hud::show(taskBtn, GlobalData::instance()->getPlayerData()->getLevel() > 1);
        showExtraMenus();
        showTransparentBtn(false);
        showBatchActionBtn(false);
        showHelpBtnInEditMode(false);
        CBatchProducingLayer::restore();
    }
    // The bar takes touches only outside edit mode.
    isTouchHUDBar(!on);
}

void HUDLayer::relocateBPLayer(int state)
{
    // A state of -1 counts as plain only if the tool menu is folded and the menu has not moved. If
    // either fails, the layer is hidden below.
    const bool isPlain = state == GameMapState_normal || (state == -1 && toolMenuFolded && !isMenuMoved);
    if (state == GameMapState_batchProducing)
        CBatchProducingLayer::show();
    else if (isPlain)
        CBatchProducingLayer::restore();
    else
        CBatchProducingLayer::hide();
}

void HUDLayer::showSkillLayer(bool visible)
{
    CLuaHelper::Values ignored;
    CLuaHelper::executeGlobalFunction("skill_system/controller.lua", "SkillController_showPlayLayer", {visible},
                                      ignored, 1);
}

// Buttons that come with a mode

void HUDLayer::playShowBtnAnimation(engine::MenuItem* item, const Point& place, bool visible,
                                    const engine::Callback<>& after)
{
    if (!item)
        return;
    // During a guide the item goes to its resting place even if it was asked to come.
    const bool comes = visible && !hud::isInGuide();
    // A coming item stops at half its own height, so one 60 high ends at y = 30. Otherwise it
    // returns to the given place, which is therefore its hidden position.
    const Point target = comes ? Point(place.x, item->getContentSize().height / 2) : place;
    engine::IntervalAction* const move = engine::MoveTo::create(slideSeconds, target);
    // The callback runs when the movement has ended, whether the item came or went. An empty one
    // is left out of the sequence.
    item->runAction(after ? engine::Sequence::create({move, engine::CallFunction::create(after)}) : move);
}

// A button further right than twice its width is put back without sliding, and the callback is not
// called then. With a width of 50 that means beyond x = 100.
void HUDLayer::showTransparentBtn(bool visible, const engine::Callback<>& after)
{
    if (!transparentBtn)
        return;
    // The layout editor keeps it elsewhere.
    if (transparentBtn->getPosition().x > 2 * transparentBtn->getContentSize().width)
        transparentBtn->setPosition(transparentBtnPos);
    else
        playShowBtnAnimation(transparentBtn, transparentBtnPos, visible, after);
}

void HUDLayer::setTransparentBtn()
{
    transparentBtnAnimating = false;
    setTransparentBtnImg(transparentBtn);
}

void HUDLayer::setTransparentBtnImg(MenuItemSprite* item)
{
    if (!item)
        return;
    // The method runs again whenever the mode changes the pictures, so the children of the last
    // run go first. Otherwise they would pile up.
    for (const int tag : {HUDTag::normalImageCopy, HUDTag::buttonIcon, HUDTag::transparentProgress})
        item->removeChildByTag(tag);
    item->setSelectedImage(nullptr);
    addNormalImage(item);
    const Size size = item->getContentSize();
    const Point middle(0.53f * size.width, 0.5f * size.height);
    Sprite* const icon =
        hud::textures()->spriteWithFrameNameSafe(roadsEditing ? "allbutton06_1.png" : "panelui_hide.png");
    icon->setPosition(middle);
    item->addChild(icon, 100, HUDTag::buttonIcon);

    engine::ProgressTimer* const progress = engine::ProgressTimer::create(
        hud::textures()->spriteWithFrameNameSafe(roadsEditing ? "farmbeauty_button01.png" : "panelui_hide0.png"));
    progress->setType(engine::ProgressTimer::Type::Bar);
    progress->setMidpoint({0, 1});
    // The bar changes in height only and keeps its full width.
    progress->setBarChangeRate({0, 1});
    // It starts full if tranValue is set and no roads are being edited, and empty in any other
    // case.
    progress->setPercentage(tranValue && !roadsEditing ? 100 : 0);
    progress->setPosition(middle);
    item->addChild(progress, 101, HUDTag::transparentProgress);
    item->setUserArg(item);
    item->setMethodOwner(this);
    item->setSelectedMethod(&HUDLayer::selTransparentBtn);
    item->setUnselectedMethod(&HUDLayer::unselTransparentBtn);
}

void HUDLayer::showBatchActionBtn(bool visible, const engine::Callback<>& after)
{
    // During a guide nothing happens at all, so a call to hide leaves the button and its selection
    // alone too.
    if (hud::isInGuide())
        return;
    playShowBtnAnimation(batchActionBtn, batchActionBtnPos, visible, after);
    if (!visible)
        setBatchBtnSelected(false);
}

void HUDLayer::setBatchActionBtn()
{
    if (!batchActionBtn)
        return;
    batchActionSelected = batchAllChecked = false;
    // The current position becomes the hidden one that showBatchActionBtn returns to, so this has
    // to run before the button is first slid in.
    batchActionBtnPos = batchActionBtn->getPosition();
    addNormalImage(batchActionBtn);
    const Size size = batchActionBtn->getContentSize();
    const auto add = [&](const char* frame, int tag, bool visible)
    {
        Sprite* const icon = hud::textures()->spriteWithFrameNameSafe(frame);
        icon->setPosition(0.53f * size.width, 0.5f * size.height);
        icon->setVisible(visible);
        batchActionBtn->addChild(icon, 100, tag);
    };
    // Both icons share one spot and only the first is visible; their tags let them be switched
    // later.
    add("panelui_icon5_1.png", HUDTag::batchActionOff, true);
    add("panelui_icon5.png", HUDTag::batchActionOn, false);
    batchActionBtn->setMethodOwner(this);
    batchActionBtn->setSelectedMethod(&HUDLayer::selBatchActionBtn);
    batchActionBtn->setUnselectedMethod(&HUDLayer::unselBatchActionBtn);
}

void HUDLayer::setMovingButtonEnabled(bool enabled)
{
    if (Node* const icon = moveBtn ? moveBtn->childByTag(HUDTag::buttonIcon) : nullptr)
        icon->setGrayMode(!enabled);
}

// Seeing how charming the roads are

void HUDLayer::enterFlatMode()
{
    constexpr const char* feature = "move_rotate";
    CGuideService* const guide = CGuideService::sharedInstance();
    // While the tool menu is still folding, the state is not changed, but the view is toggled
    // below all the same.
    if (!toolMenuFolding)
    {
        if (!toolMenuFolded)
            foldButtons(toolMenu, true);
        // Must come before setFlatMode, so that the toggle acts on the view left after the change
        // of state.
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_move);
        // Using the feature once completes its introduction, and the tools button is refreshed to
        // match.
        if (guide->isFeatureNeedFTUE(feature))
        {
            guide->setFeatureFTUEDone(feature);
            updateToolsBtn();
        }
    }
    setFlatMode();
}

void HUDLayer::setFlatMode()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    LandscapeDispManager* const charm = LandscapeDispManager::sharedInstance();
    // Read before toggling, because the highlight and the panel below depend on the old value. The
    // home farm has its inspect mode; other maps use the flat mode.
    const bool wasOn = isOnHomeFarm() ? map->isRoadCharmInspectMode() : map->isFlatMode();
    if (isOnHomeFarm())
        map->enterRoadCharmInspect(!wasOn);
    else
        map->setFlatMode(!wasOn, true);
    highLightRoadsEditButton(HUDTag::roadsFlatMode, !wasOn);
    // With an object in hand on the home farm, the view is toggled but the panel stays as it is.
    if (isOnHomeFarm() && map->getMovingObj())
        return;
    if (wasOn)
        charm->removeRoadStaticsPanel();
    else
        charm->showRoadStaticsPanel(nullptr, 0);
}

// The icon on the button that ends the mode

void HUDLayer::startDownloadCall()
{
    constexpr int urgency = 3;
    const GameMap* const map = mapOnScreen();
    if (!stateBtn || !map)
        return;
    // The old icon goes at once, so that a slow download does not leave the previous item's
    // picture on the button.
    stateBtn->removeChildByTag(stateIconTag);
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(map->getSelectedItemId(), false,
                                                                                     stateIconGroup, urgency);
    if (path) // else it may come later
        setIconImage(path);
}

void HUDLayer::setIconImage(const std::string& path)
{
    constexpr float iconSize = 30;
    showStateIcon(hud::textures()->spriteWithFileNameSafe(path.c_str()),
                  getApp()->getGraphicsContext()->adjustedX(iconSize));
}

void HUDLayer::setIconImageSpriteFrame(const std::string& frame)
{
    constexpr float iconSize = 30;
    // An empty name leaves the present icon in place.
    if (!frame.empty())
        showStateIcon(hud::textures()->spriteWithFrameNameSafe(frame.c_str()),
                      getApp()->getGraphicsContext()->adjustedScale(iconSize));
}

void HUDLayer::showStateIcon(Sprite* icon, float iconSize)
{
    if (!stateBtn || !icon)
        return;
    const Size size = icon->getContentSize();
    // The longer side gets the wanted size and the proportions stay: 60 by 90 at size 30 is scaled
    // by 1/3 to 20 by 30.
    icon->setScale(iconSize / std::max(size.width, size.height));
    icon->setPosition(0.2f * stateBtn->getContentSize().width, 0.5f * stateBtn->getContentSize().height);
    // Both ways of setting an icon end here, and removing the old one keeps it at one icon.
    stateBtn->removeChildByTag(stateIconTag);
    stateBtn->addChild(icon, 1, stateIconTag);
}

void HUDLayer::internetImageReady(const char* path, const char* name, const char* group)
{
    // The player may be doing something else by now.
    const GameMap* const map = mapOnScreen();
    // The group is tested for null before it becomes a string_view, which may not be built from
    // null. The name must be the id of the item selected now: if the player went from item 12 to
    // 15, a late picture for 12 is ignored.
    if (map && name && group && std::string_view(group) == stateIconGroup && findMode(map->getState()).hasItemIcon &&
        std::to_string(map->getSelectedItemId()) == name)
        setIconImage(path);
}

void HUDLayer::invalidOperate()
{
    constexpr float seconds = 0.15f;
    // The button swells to 1.2 and shrinks back to 1, in 0.3 seconds altogether.
    if (stateBtn)
        stateBtn->runAction(
            engine::Sequence::create({engine::ScaleTo::create(seconds, 1.2f), engine::ScaleTo::create(seconds, 1)}));
}
