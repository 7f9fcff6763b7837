/*
 * Drives the HUD of the road editor and the map editor: it slides their bars, lights the button of
 * the current mode and masks the rest of the HUD. A button press goes through
 * pressRoadEditorButton, which sets the state of the GameMapRoadsEditor and updates the icons;
 * roads and ponds also open an item panel, and returnToRoadsEditMainUI brings the top bar back
 * afterwards. Button tags, RoadsEditState values and picture numbers follow one order, and the
 * code converts between them by adding. The help buttons with their first-time guides and the
 * entry to timed collecting missions are here too.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Map/Roads/HUDRoadsEditPanel.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/ModeTip.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Widget/LayerButton.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr float barSeconds = 0.35f;
// In design units, passed through hud::adjusted before use. It is the y of the hidden top bar and,
// less the rounded corner, the x of the hidden side bar.
constexpr float outside = -50;

// The two states are kept apart because moving objects can start while storing is on. The state
// before the move is then RoadsEditRemove, and the one storing has to return to must survive. Both
// live outside the layer and so outlast it.
RoadsEditState s_roadsEditStateBeforeStore = RoadsEditPlots;
RoadsEditState s_roadsEditStateBeforeMove = RoadsEditPlots;

// Running actions are stopped first. Otherwise a slide that is reversed halfway would go on
// together with the new one, and both would set the position.
void glide(Node* node, const Point& place)
{
    node->stopAllActions();
    node->runAction(engine::Ease::create(engine::MoveTo::create(barSeconds, place), engine::Curve::BackOut));
}

// Ask again after each change of the map state instead of keeping the pointer, since returning to
// the plow state brings a new editor. Null when there is no map.
GameMapRoadsEditor* roadsEditor()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getRoadsEditor() : nullptr;
}

/// "allbutton01.png" is the lit picture of the first button, "allbutton01_1.png" the plain one.
std::string buttonPicture(int id, bool lit)
{
    // roadsSelect gives number 1 and the tag after it number 2. The "0" is a fixed part of the
    // name, so this works for nine buttons at most.
    return "allbutton0" + std::to_string(id - HUDTag::roadsSelect + 1) + (lit ? ".png" : "_1.png");
}

// A missing button, icon or frame leaves the current picture as it is.
void showIcon(Node* button, const std::string& frameName)
{
    auto* const icon = button ? dynamic_cast<Sprite*>(button->childByTag(HUDTag::buttonIcon)) : nullptr;
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(frameName);
    if (icon && frame)
        icon->setDisplayFrame(frame);
}

LayerButton* makeHelpButton(bool repeats, const engine::MenuHandler& handler, const Point& place)
{
    LayerButton* const button = LayerButton::create("what.ccbi", "open", "idle", repeats);
    if (!button)
        return nullptr;
    // With the anchor respected and set to the middle, the given place is the centre of the
    // button.
    button->setIgnoreAnchor(false);
    button->setAnchorPoint({0.5f, 0.5f});
    button->setTarget(handler);
    button->setPosition(place);
    return button;
}
}

// The way to the layout editor

void HUDLayer::showMapEditButton(bool visible)
{
    constexpr int newsTag = 20160728;
    constexpr float slideSeconds = 0.2f;
    if (!mapEditorBtn)
        return;
    // The mark is removed on each call and added again below if it is still due, so there is one
    // at most, and none on a hidden button.
    mapEditorBtn->removeChildByTag(newsTag);
    mapEditorBtn->stopAllActions();
    const Size size = mapEditorBtn->getContentSize();
    // The button rests at half the height of the transparent button, or at 25 design units if that
    // one is missing. Hidden, it waits at -30.
    const float shownHeight = transparentBtn ? transparentBtn->getContentSize().height / 2 : hud::adjusted(25);
    mapEditorBtn->runAction(engine::MoveTo::create(
        slideSeconds, {mapEditorBtn->getPosition().x, visible ? shownHeight : hud::adjusted(-30)}));
    if (visible && !ServerStoredData::instance()->getBoolAndCheckLocal("edit_btn_touched"))
    {
        Sprite* const news = hud::textures()->spriteWithFrameNameSafe("red_small.png");
        news->setPosition(0.88f * size.width, 0.88f * size.height);
        mapEditorBtn->addChild(news, 0, newsTag);
    }
    // The lock shows while the level is below the required one: with an unlock level of 10 it is
    // visible at 9 and gone at 10. It is brought up to date when the button hides as well.
    if (Node* const lock = mapEditorBtn->childByTag(HUDTag::mapEditorLock))
        lock->setVisible(GlobalData::instance()->getPlayerData()->getLevel() <
                         GlobalData::instance()->getConfigData()->getMapEditorUnlockLevel());
}

// The road editor's bars

void HUDLayer::showRoadCharmInspectBtn(bool visible)
{
    Node* const bar = childByTag(HUDTag::root)->childByTag(HUDTag::roadEditorSideBar);
    Node* const item = bar ? bar->childByTag(HUDTag::roadsFlatMode) : nullptr;
    if (!item)
        return;
    bar->setVisible(true);
    const float inside = hud::adjusted(26);
    const Point place = item->getPosition();
    // The bar may still be on its way out, and takes the item along.
    const float barX = std::min(bar->getPosition().x, hud::adjusted(outside - hud::roundedCorner()));
    // The item's position is relative to the bar, so the bar's offset is taken off. With inside at
    // 26 and barX at -60 the item goes to 86, which appears at 26 on the screen.
    if (visible)
        glide(item, {inside - barX, place.y});
    else if (bar->getPosition().x + place.x > -1)
        glide(item, {inside, place.y});
}

void HUDLayer::setRoadsEditorVisible(bool visible, bool topBarOnly)
{
    Node* const root = childByTag(HUDTag::root);
    if (Node* const top = root->childByTag(HUDTag::roadEditorTopBar))
    {
        // The bar must be visible to be seen sliding, also on its way out. Hiding moves it off the
        // screen and does not clear this flag.
        top->setVisible(true);
        if (visible)
            glide(top, {0, 0});
        else if (top->getPosition().y > -1)
            glide(top, {0, hud::adjusted(outside)});
    }
    // With topBarOnly the side bar stays where it is, shown or not. Opening and closing the item
    // panel relies on that.
    Node* const side = topBarOnly ? nullptr : root->childByTag(HUDTag::roadEditorSideBar);
    if (!side)
        return;
    side->setVisible(true);
    if (visible)
        glide(side, {0, 0});
    else if (side->getPosition().x > -1)
        glide(side, {hud::adjusted(outside - hud::roundedCorner()), 0});
}

void HUDLayer::returnToRoadsEditMainUI()
{
    // Reverses what showRoadItemPanel did to the state button and the top bar. Removing the panel
    // itself is left to the caller.
    if (stateBtn)
        stateBtn->setVisible(true);
    setRoadsEditorVisible(true, true);
}

Node* HUDLayer::findRoadsEditButton(int id)
{
    const Node* const root = childByTag(HUDTag::root);
    // A button may sit in either bar, so callers need not know which. The result is null if
    // neither bar has the tag.
    for (const int tag : {HUDTag::roadEditorTopBar, HUDTag::roadEditorSideBar})
        if (const Node* const bar = root->childByTag(tag))
            if (Node* const button = bar->childByTag(id))
                return button;
    return nullptr;
}

/// The editor does something else now.
void HUDLayer::highLightRoadsEditButton(int id)
{
    // Each change of mode takes the old tip away. A tip for the new mode must therefore be shown
    // after this call, as toggleRoadStoring does.
    modeTip::remove(this);
    // All four are set each time, so exactly the one with the given id is lit. The lit picture is
    // also handed to setIconImageSpriteFrame.
    for (const int button : {HUDTag::roadsSelect, HUDTag::roadsRoad, HUDTag::roadsPond, HUDTag::roadsStore})
    {
        const std::string picture = buttonPicture(button, button == id);
        showIcon(findRoadsEditButton(button), picture);
        if (button == id)
            setIconImageSpriteFrame(picture);
    }
}

void HUDLayer::highLightRoadsEditButton(int id, bool on)
{
    // This overload changes a single button and leaves the others and the tip alone. Away from the
    // home farm the flat mode button has pictures of its own, outside the numbered series.
    const bool isIslandFlatMode = id == HUDTag::roadsFlatMode && !isOnHomeFarm();
    showIcon(findRoadsEditButton(id),
             isIslandFlatMode ? (on ? "panelui_icon11.png" : "panelui_icon11_1.png") : buttonPicture(id, on));
}

void HUDLayer::updateRoadsLockStatus()
{
    constexpr int lockTag = 20160628;
    RoadController* const roads = RoadController::sharedInstance();
    // Roads and ponds are unlocked separately, so each button gets its own state. The method can
    // be called again after an unlock, as it sets the grey mode in both directions.
    for (const auto& [id, isEnabled] :
         {std::pair(HUDTag::roadsRoad, roads->isRoadsEnabled()), std::pair(HUDTag::roadsPond, roads->isPondEnabled())})
    {
        auto* const item = dynamic_cast<MenuItemSprite*>(findRoadsEditButton(id));
        Node* const picture = item ? item->getNormalImage() : nullptr;
        if (!picture)
            continue;
        picture->setGrayMode(!isEnabled);
        if (Node* const icon = item->childByTag(HUDTag::buttonIcon))
            icon->setGrayMode(!isEnabled);
        // Removed before the check below, so that an unlocked button loses its lock and a locked
        // one does not collect several.
        picture->removeChildByTag(lockTag);
        if (isEnabled)
            continue;
        const Size size = picture->getContentSize();
        Sprite* const lock = hud::textures()->spriteWithFrameNameSafe("panelui_lock.png");
        lock->setScale(0.5f);
        // Placed near the lower right corner: on a picture of 100 by 50 the lock is centred at 80,
        // 10.
        lock->setPosition(0.8f * size.width, 0.2f * size.height);
        picture->addChild(lock, 0, lockTag);
    }
}

void HUDLayer::setRoadsEditWarningUIVisible(bool visible)
{
    Node* menu = childByTag(HUDTag::roadEditorWarning);
    // The warning is built on the first call, even if that call hides it, and afterwards only
    // shown or hidden.
    if (!menu)
    {
        // Makes a fresh sprite for each of the three button states, since a node can have only one
        // parent.
        const auto picture = [] { return hud::textures()->spriteWithFrameNameSafe("panelui_bu1.png"); };
        MenuItemSprite* const item =
            MenuItemSprite::create(picture(), picture(), picture(), {this, &HUDLayer::menuCallback});
        const Size size = item->getContentSize();
        menuItemSelected(item);
        item->setPosition(engine::Director::instance()->getWindowSize().width - hud::adjusted(30), hud::adjusted(80));
        Sprite* const icon = hud::textures()->spriteWithFrameNameSafe("allbutton09.png");
        icon->setPosition(size.width / 2, size.height / 2);
        item->addChild(icon);
        menu = engine::Menu::create();
        menu->setPosition(0, 0);
        menu->addChild(item, 0, HUDTag::roadEditorWarning);
        // Starting hidden makes the first call with true count as a change, so the button pops up
        // then as well.
        menu->setVisible(false);
        addChild(menu, 0, HUDTag::roadEditorWarning);
    }
    const bool wasVisible = menu->isVisible();
    menu->setVisible(visible);
    Node* const item = menu->childByTag(HUDTag::roadEditorWarning);
    // The growth from 0 to full size runs only when the warning turns from hidden to shown.
    // Repeated calls with true do not restart it.
    if (!visible || wasVisible || !item)
        return;
    item->setScale(0);
    item->runAction(engine::Ease::create(engine::ScaleTo::create(0.5f, 1), engine::Curve::BackOut));
}

HUDRoadsEditPanel* HUDLayer::getRoadsEditPanel()
{
    // Null while no item panel is open, which toggleRoadStoring uses to tell whether there is one
    // to close.
    return dynamic_cast<HUDRoadsEditPanel*>(childByTag(HUDTag::roadItemPanel));
}

// Its buttons

bool HUDLayer::pressRoadEditorButton(int tag)
{
    GameMapRoadsEditor* const editor = roadsEditor();
    // The result tells whether the tag belongs to the road editor, not whether anything changed: a
    // locked road button or a missing editor still gives true.
    switch (tag)
    {
    case HUDTag::roadsSelect:
        if (editor)
            editor->setRoadsEditState(RoadsEditPlots);
        highLightRoadsEditButton(tag);
        return true;
    case HUDTag::roadsRoad:
    case HUDTag::roadsPond:
        openRoadItems(tag);
        return true;
    case HUDTag::roadsFlatMode:
        setFlatMode();
        return true;
    case HUDTag::roadsStore:
        if (editor)
            toggleRoadStoring(*editor);
        return true;
    default:
        return false;
    }
}

void HUDLayer::openRoadItems(int tag)
{
    RoadController* const roads = RoadController::sharedInstance();
    const bool isRoad = tag == HUDTag::roadsRoad;
    // A locked feature shows only a label with the level it needs. The method ends there, so the
    // editor state, the bars and the highlight stay as they were.
    if (!(isRoad ? roads->isRoadsEnabled() : roads->isPondEnabled()))
    {
        const Size window = engine::Director::instance()->getWindowSize();
        const int level = isRoad ? roads->getRoadsUnlockLevel() : roads->getPondUnlockLevel();
        return QMAnimation::showAnimatedLabel(
            getApp()->getLocalizationManager()->getStringWithInt("Level_feature_subtitle", level),
            {window.width / 2, 0.2f * window.height}, {255, 255, 255}, GameScene::sharedInstance());
    }
    // The guide appears before roads only; opening the ponds does not show it.
    if (isRoad)
        showRoadGuideOnce();
    if (GameMapRoadsEditor* const editor = roadsEditor())
        editor->setRoadsEditState(isRoad ? RoadsEditRoads : RoadsEditPonds);
    showRoadItemPanel(tag);
}

void HUDLayer::showRoadGuideOnce()
{
    constexpr const char* shownKey = "roadeditor_guide_showed";
    if (ServerStoredData::instance()->getBoolForKey(shownKey, false))
        return;
    // The callback ignores its argument, so null will do. The flag is stored right after the
    // slides open, and later calls return above.
    roadEditorHelpBtnCallBack(nullptr);
    ServerStoredData::instance()->setBoolForKey(shownKey, true);
}

void HUDLayer::showRoadItemPanel(int tag)
{
    if (HUDRoadsEditPanel* const panel = HUDRoadsEditPanel::create())
    {
        const float middle = engine::Director::instance()->getWindowSize().width / 2;
        const float height = panel->getContentSize().height;
        // The panel rises from below the screen: at a height of 200 its y goes from -110 to 110.
        panel->setPosition(middle, -0.55f * height);
        // An older panel is replaced only once the new one exists, so the tag stands for a single
        // panel.
        removeChildByTag(HUDTag::roadItemPanel);
        addChild(panel, 0, HUDTag::roadItemPanel);
        panel->runAction(
            engine::Ease::create(engine::MoveTo::create(0.5f, {middle, 0.55f * height}), engine::Curve::BackOut));
    }
    if (stateBtn)
        stateBtn->setVisible(false);
    setRoadsEditorVisible(false, true);
    // This also removes the tip that storing may have left.
    highLightRoadsEditButton(tag);
}

void HUDLayer::toggleRoadStoring(GameMapRoadsEditor& editor)
{
    // A second press ends storing and returns to the earlier state. Adding that state to
    // roadsSelect gives the tag of its button.
    if (editor.getRoadsEditState() == RoadsEditRemove)
    {
        editor.setRoadsEditState(s_roadsEditStateBeforeStore);
        return highLightRoadsEditButton(HUDTag::roadsSelect + s_roadsEditStateBeforeStore);
    }
    // Reached only when storing is off, so the remembered state is not RoadsEditRemove. It has to
    // be read before the next line overwrites it.
    s_roadsEditStateBeforeStore = editor.getRoadsEditState();
    editor.setRoadsEditState(RoadsEditRemove);
    // The item panel belongs to laying roads or ponds, so it closes and the parts it had hidden
    // come back.
    if (HUDRoadsEditPanel* const panel = getRoadsEditPanel())
    {
        panel->removeFromParent();
        returnToRoadsEditMainUI();
    }
    highLightRoadsEditButton(HUDTag::roadsStore);
    modeTip::show(this, "store_road_confirm");
}

void HUDLayer::openRoadEditor(int roadItemId)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    map->setSelectedItemId(1);
    // The switch to the plow state comes before roadsEditor() is asked, so that the new state goes
    // to the editor belonging to it.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_plow);
    showRoadGuideOnce();
    if (GameMapRoadsEditor* const editor = roadsEditor())
        editor->setRoadsEditState(RoadsEditRoads);
    // An id of 0 or less keeps the item chosen before.
    if (roadItemId > 0)
        RoadController::sharedInstance()->setCurrentRoadsEditItemId(roadItemId);
    showRoadItemPanel(HUDTag::roadsRoad);
}

/// In the road editor the button changes to moving objects and back; else it lets tall objects be seen through.
void HUDLayer::pressTransparent(Node* button)
{
    GameMap* const map = mapOnScreen();
    auto* const item = dynamic_cast<MenuItemSprite*>(button);
    if (roadsEditing && map->getState() == GameMapState_plow)
    {
        transparentBtnClicked(item, false);
        const GameMapRoadsEditor* const editor = roadsEditor();
        // Saved before the signal, because the editor is a different one when the player comes
        // back from moving objects. Without an editor the plots state is assumed.
        s_roadsEditStateBeforeMove = editor ? editor->getRoadsEditState() : RoadsEditPlots;
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_move);
        // Set again after the signal, so that the next press takes the branch below and returns to
        // the road editor whatever the listeners did meanwhile.
        roadsEditing = true;
        showMapEditButton(false);
    }
    else if (roadsEditing && map->getState() == GameMapState_move)
    {
        transparentBtnClicked(item, true);
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_plow);
        GameMapRoadsEditor* const editor = roadsEditor(); // a new one
        if (!editor)
            return;
        editor->setRoadsEditState(s_roadsEditStateBeforeMove);
        // Storing only needs its button lit. Pressing the store button here would find
        // RoadsEditRemove already set and switch storing off again. The other states go through a
        // press, which reopens the item panel for roads and ponds.
        if (s_roadsEditStateBeforeMove == RoadsEditRemove)
            highLightRoadsEditButton(HUDTag::roadsStore);
        else
            pressRoadEditorButton(HUDTag::roadsSelect + s_roadsEditStateBeforeMove);
        LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
        if (s_roadsEditStateBeforeMove != RoadsEditPlots && camera)
            camera->stopAllActions();
    }
    else if (!transparentBtnAnimating)
    {
        transparentBtnClicked(item, tranValue);
        settransparent(true);
    }
}

void HUDLayer::toggleFlatMode(MenuItemSprite* button)
{
    GameMap* const map = mapOnScreen();
    map->setFlatMode(!map->isFlatMode(), false);
    if (!button)
        return;
    // The mode has been switched by now, so the button's look follows the new value. The task for
    // the editor is finished only when the mode was turned on and a button was given.
    if (!map->isFlatMode())
        return button->unselected();
    button->selected();
    if (GameMapEditLayer* const editor = map->getMapEditLayer())
        editor->setMiniFarmTaskFinished();
}

// Help

void HUDLayer::addRoadEditorGuideButton()
{
    const Node* const bar = childByTag(HUDTag::root)->childByTag(HUDTag::roadEditorSideBar);
    const Node* const store = bar ? bar->childByTag(HUDTag::roadsStore) : nullptr;
    if (!store)
        return;
    const Point place = store->getPosition() + Point(hud::adjusted(hud::roundedCorner()), hud::adjusted(30));
    LayerButton* const button = makeHelpButton(false, {this, &HUDLayer::roadEditorHelpBtnCallBack}, place);
    if (!button)
        return;
    // The width is known only once the button exists, so it is moved afterwards. With the anchor
    // in the middle this puts its right edge at place: for x 100 and a width of 30 the centre is
    // at 85.
    button->setPosition(place - Point(button->getContentSize().width / 2, 0));
    removeRoadEditorGuideButton();
    addChild(button, 0, HUDTag::roadEditorHelp);
}

void HUDLayer::removeRoadEditorGuideButton()
{
    removeChildByTag(HUDTag::roadEditorHelp);
}

void HUDLayer::roadEditorHelpBtnCallBack(engine::Object*)
{
    const char* const title = Zentik::localized("recycle_intro_title");
    showSlides("Guide_Surface.ccbi", {title});
}

void HUDLayer::addMapEditorGuideButton(bool byHelp)
{
    constexpr const char* shownKey = "mapeditor_guide_showed";
    Node* const root = childByTag(HUDTag::root);
    root->removeChildByTag(HUDTag::mapEditorHelp);
    if (stateBtn)
        stateBtn->setVisible(false);
    const Size window = engine::Director::instance()->getWindowSize();
    const Size size = transparentBtn ? transparentBtn->getContentSize() : Size();
    const float margin = 1.8f * hud::adjusted(hud::roundedCorner());
    // Both buttons start beyond the right edge and slide in. For a window 1000 wide, a button
    // width of 60 and a margin of 20 they start at 1100; flat mode ends at 938 and the transparent
    // button at 872.
    const Point outsidePlace(window.width + 2 * size.width - margin, window.height - 0.6f * size.height);
    const Point flatPlace(window.width - 0.7f * size.width - margin, outsidePlace.y);
    if (transparentBtn)
    {
        transparentBtn->setPosition(outsidePlace);
        playShowBtnAnimation(transparentBtn, flatPlace - Point(1.1f * size.width, 0), false);
    }
    if (flatModeBtn)
    {
        flatModeBtn->setPosition(outsidePlace);
        flatModeBtn->setVisible(true);
        playShowBtnAnimation(flatModeBtn, flatPlace, false);
    }
    if (byHelp)
        setVisible(true);

    const Point place(window.width - hud::adjusted(155) - margin, window.height - hud::adjusted(47.5f));
    if (LayerButton* const help = makeHelpButton(byHelp, {this, &HUDLayer::mapEditorHelpBtnCallBack}, place))
    {
        // mapEditorHelpBtnCallBack reads this flag to choose between the single slide and the set
        // of five.
        help->setUserFlag(byHelp);
        root->addChild(help, 0, HUDTag::mapEditorHelp);
    }
    // The hand comes each time with byHelp, otherwise only until the flag has been stored. It must
    // follow the block above, because it finds the help button by its tag.
    if (byHelp || !ServerStoredData::instance()->getBoolForKey(shownKey, false))
    {
        setupMapEditorGuideArrow();
        ServerStoredData::instance()->setBoolForKey(shownKey, true);
    }
    // Comes last, so that it sees the help button and the hand among the root's children; both are
    // on its list of parts to keep.
    hideMapEditModeIcons();
}

/// A hand flies to the help, and stays until that is read.
void HUDLayer::setupMapEditorGuideArrow()
{
    Node* const root = childByTag(HUDTag::root);
    const Node* const help = root->childByTag(HUDTag::mapEditorHelp);
    if (!help)
        return;
    GuideHand* const hand = GuideHand::create();
    root->addChild(hand, BIGGER_ZORDER, HUDTag::guideHand);
    hand->setupArrowMove({hud::adjusted(50), hud::adjusted(30)}, help->getPosition(), GuideHand::Direction::Up);
}

void HUDLayer::mapEditorHelpBtnCallBack(engine::Object* sender)
{
    if (auto* const button = dynamic_cast<LayerButton*>(sender))
    {
        // One press is enough to stop the repeated animation that byHelp had started.
        button->setAnimationRepeat(false);
        if (button->getUserFlag() == 1)
        {
            const char* const title = Zentik::localized("overlap_tutorial_title");
            showSlides("Guide_map_editor03.ccbi", {title});
        }
        else
            showSlides("Guide_map_editor.ccbi", {Zentik::localized("tutorial_mapEditor_title_1"),
                                                 Zentik::localized("tutorial_mapEditor_title_2"),
                                                 Zentik::localized("tutorial_mapEditor_title_3"),
                                                 Zentik::localized("tutorial_mapEditor_title_4"),
                                                 Zentik::localized("tutorial_mapEditor_title_5")});
    }
    // The hand goes whatever the sender is, also if it is not a LayerButton.
    childByTag(HUDTag::root)->removeChildByTag(HUDTag::guideHand);
}

// An editor has the screen for itself

void HUDLayer::hideNode(Node* node)
{
    // The list remembers which nodes were masked. The mask is used in place of setVisible, with
    // which other methods here show and hide parts for their own reasons.
    hiddenNodes.emplace_back(node);
    node->setVisibilityMask(true);
}

void HUDLayer::hideRoadEditModeIcons()
{
    static const std::set<int> keptParts = {HUDTag::avatarFrame,      HUDTag::avatarIcon,        HUDTag::roadItemPanel,
                                            HUDTag::roadEditorTopBar, HUDTag::roadEditorSideBar, HUDTag::mapEditorHelp,
                                            HUDTag::statusPanel,      HUDTag::mainMenu};
    // Must come first, because it empties hiddenNodes; nodes hidden before it would drop out of
    // the list.
    hideMenuItems(true);
    for (engine::Object* const object : *childByTag(HUDTag::root)->getChildren())
        if (auto* const part = static_cast<Node*>(object); !keptParts.count(part->getTag()))
            hideNode(part);
    // The status panel as a whole is kept, so the one counter that has to go is hidden separately.
    if (Node* const counter = statusPanel ? statusPanel->childByTag(HUDTag::opBar) : nullptr)
        hideNode(counter);
}

void HUDLayer::hideMapEditModeIcons()
{
    static const std::set<int> keptParts = {HUDTag::avatarFrame, HUDTag::avatarIcon, HUDTag::mapEditorHelp,
                                            HUDTag::statusPanel, HUDTag::mainMenu,   HUDTag::guideHand};
    hideMenuItems(false);
    // Of the counters only experience and landscape stay in view while the map is being edited.
    // The panel itself is among the kept parts below.
    if (statusPanel)
        for (engine::Object* const object : *statusPanel->getChildren())
            if (auto* const part = static_cast<Node*>(object);
                part->getTag() != HUDTag::expBar && part->getTag() != HUDTag::landscapeBar)
                hideNode(part);
    for (engine::Object* const object : *childByTag(HUDTag::root)->getChildren())
        if (auto* const part = static_cast<Node*>(object); !keptParts.count(part->getTag()))
            hideNode(part);
}

void HUDLayer::hideMenuItems(bool keepsStateButton)
{
    // Starts a new list for this editor, even if there is no menu to go through.
    hiddenNodes.clear();
    const Node* const menu = childByTag(HUDTag::root)->childByTag(HUDTag::mainMenu);
    if (!menu)
        return;
    for (engine::Object* const object : *menu->getChildren())
    {
        auto* const item = static_cast<Node*>(object);
        // The transparent and flat mode buttons stay for both editors. The state button stays only
        // in the road editor, where the item panel hides it and returnToRoadsEditMainUI shows it
        // again.
        if (item != transparentBtn && item != flatModeBtn && !(keepsStateButton && item == stateBtn))
            hideNode(item);
    }
}

// Missions with a time limit

void HUDLayer::openCollectStory()
{
    CTLMissionContext* const missions = controllers()->getTLMissionController()->getContext();
    std::vector<StoryData> stories;
    missions->limiteCollectStorysShowing(stories);
    const bool showsEntry = missions->shouldShowEntry();
    // Nothing opens when there is neither a collecting story to show nor an entry of its own.
    if (stories.empty() && !showsEntry)
        return;
    // The first story alone decides which panel opens. It is null when only the entry is due, and
    // then showsEntry already chooses the Lua panel.
    const CTLMissionData* const first = stories.empty() ? nullptr : missions->getLimiteStory(stories.front().getId());
    if (showsEntry || (first && first->getUseNewPanel()))
        CLuaHelper::executeGlobalFunction("time_machine/special_task/controller.lua", "special_task_open_ui");
    else if (CTLMissionTableLayer* const panel = CTLMissionTableLayer::create())
        addChild(panel, 0, HUDTag::missionTable);
}
