/*
 * Runs the controls that lie over the farm's layout editor: save and cancel, the mode buttons, and
 * a movable row of buttons for the current selection. init loads the layout and builds the row;
 * afterwards the layout's nodes are found by tag. The panel passes presses on to the
 * GameMapEditLayer given to setDelegate, and handlers that need the editor do nothing without it.
 * Save, cancel and the selection buttons arrive through menu callbacks, whereas the mode buttons
 * are tracked by hand: ccTouchBegan marks one, ccTouchEnded decides whether the tap counts, and
 * pressModeButton switches the mode.
 */
#include "Game/Farm/Map/Editor/MapEditPanel.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Editor/GameMapEditTypeCell.h"
#include "Game/Farm/Map/Editor/MirrorRequests.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/Pieces.h"

#include <string_view>
#include <utility>

using engine::Node;
using engine::Point;
using engine::Ref;
using engine::Sprite;
using Zentik::localized;
using namespace MapEditor;

namespace
{
constexpr int leaveAlert = 1;
constexpr int captionTag = 100;

// Nodes of the layout
constexpr int leftGroup = 11;
constexpr int modeGroup = 111;
constexpr int rightGroup = 12;
// Mode button i is looked up as 1111 + i, so removeAll, number 3, is tag 1114.
constexpr int firstModeButton = 1111;
constexpr int unusedMainButton = 12113;

constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B pressedColor{100, 100, 100};

struct ModeButton
{
    MapEditMode mode;
    const char* tip;
};
// The position in this table is the button's number and decides its tag, its faces and its entry
// in m_isOn. If the order changes, tapToTemporary and removeAll below must change with it. A null
// tip means that showing the option brings up no message.
constexpr ModeButton modes[] = {{MapEditMode::DragSelect, "rectangle_select_map_editor"},
                                {MapEditMode::BatchSelect, "batch_select_mode_on_map_editor"},
                                {MapEditMode::TapToTemporary, "remove_mode_on_map_editor"},
                                {MapEditMode::RemoveAll, nullptr}};
constexpr int tapToTemporary = 2;
constexpr int removeAll = 3;

/// A button that does something with the selection.
struct ControlButton
{
    int tag;
    int backTag;
    const char* picture;
    bool (GameMapEditLayer::*isEnabled)();
    void (*press)(GameMapEditLayer& editor);
};
// Building, showing and pressing all read this table, and its order is the order from left to
// right. The first tag belongs to the button inside the menu, the second to its yellow back, which
// is a child of m_controls, so the two are looked up in different parents.
constexpr ControlButton controls[] = {
    {1234, 66, "panelui_icon7.png", &GameMapEditLayer::isTempControllButtonEnabled,
     [](GameMapEditLayer& editor) { editor.moveSelectToTempArea(true); }},
    {4321, 77, "panelui_ba.png", &GameMapEditLayer::isWarehouseControllButtonEnabled,
     [](GameMapEditLayer& editor) { editor.moveSelectToWarehouse(); }},
    {12345, 78, "panelui_icon10.png", &GameMapEditLayer::isBatchFloatingControllButtonEnabled,
     [](GameMapEditLayer& editor) { editor.enabledBatchFloating(); }},
};
constexpr int controlMenu = 55;

void showOverFarm(const char* key)
{
    const engine::Size window = getWindow();
    QMAnimation::showAnimatedLabel(localized(key), {window.width / 2, window.height / 2}, white,
                                   GameScene::sharedInstance());
}
}

// Life

MapEditPanel* MapEditPanel::create(bool restricted)
{
    auto* const panel = new MapEditPanel(restricted);
    return engine::autoreleased(panel, panel->init());
}

// Starting the clock here applies the pause rule of ccTouchEnded to the first tap too: a mode
// button released 300 ms after construction is not carried out, one released after 600 ms is.
MapEditPanel::MapEditPanel(bool restricted) : m_isRestricted(restricted), m_lastTouchEnd(QMUtils::getMilliCount()) {}

MapEditPanel::~MapEditPanel() = default;

void MapEditPanel::setDelegate(GameMapEditLayer* editor)
{
    m_editor = editor;
}

bool MapEditPanel::init()
{
    if (!CPanel::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("shopUI.plist");
    getApp()->getTextureManager()->loadTextureSheet("panelui.plist");
    engine::AnimationManager* animations = nullptr;
    m_root = getApp()->getLayoutManager()->loadCCBILayout("mapEdit.ccbi", this, &animations, true);
    // Both results are required, because find starts at m_root and onExit uses m_animations
    // without asking whether it is set.
    if (!m_root || !animations)
        return false;
    m_animations = animations;
    m_root->setVisible(true);
    animations->setDelegate(this);
    animations->runAnimationsForSequenceNamed("open");
    const engine::Size window = getWindow();
    m_root->setAnchorPoint({0.5f, 0});
    // With a window 640 high, y is -320. Together with the bottom centre anchor this puts the
    // layout on the lower edge of the screen when the panel's origin is mid-screen.
    m_root->setPosition(0, -window.height / 2);
    addChild(m_root);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const int size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11));
    // Tagging the label is what lets setMainButtonCaption replace it and setMainButtonEnabled grey
    // it later. A button that the layout lacks is skipped.
    const auto caption = [&](int tag, const char* key)
    {
        engine::MenuItemSprite* const button = getMainButton(tag);
        if (!button)
            return;
        button->setVisible(true);
        if (engine::Label* const label = menuItemAddFontAndSelected(key, font.fontFile, size, button, true, true))
            label->setTag(captionTag);
    };
    caption(saveButton, "save_map_editor");
    caption(cancelButton, "cancel_map_editor");
    setMainButtonVisible(false, unusedMainButton);

    const float corner = getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset();
    // The side groups are placed inward from their own edge, with the rounded corner added to the
    // distance. In a window 960 wide, with no corner and no scaling, the left group is at 21 - 480
    // = -459 and the right one at 480 - 56 = 424.
    if (Node* const left = find(leftGroup))
        left->setPositionX(adjusted(corner + 21) - window.width / 2);
    if (Node* const right = find(rightGroup))
        right->setPositionX(window.width / 2 - adjusted(corner + 56));
    resetButtons();
    if (m_isRestricted)
        disableFunctionButtons();
    initControllButtons();
    setPreTouchOrder(1);
    return true;
}

// Searches below m_root only, so it does not reach the buttons in m_controls, which hang on the
// panel itself. Callers must be ready for null.
Node* MapEditPanel::find(int tag) const
{
    return getNodeByTag(m_root, tag);
}

void MapEditPanel::onEnter()
{
    constexpr float soon = 0.5f;
    CPanel::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MapEditPanel::internetImageReady);
    startTouches(this, false);
    scheduleOnce({this, &MapEditPanel::hideSkillPlayer}, soon);
}

void MapEditPanel::onExit()
{
    // Ends the link made in init; the two calls after it undo the connection and the touches from
    // onEnter.
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    CPanel::onExit();
}

void MapEditPanel::hideSkillPlayer(float)
{
    SkillManager::sharedInstance()->setPlayLayerVisible(false, true);
}

void MapEditPanel::fadeToExit()
{
    constexpr float seconds = 0.3f;
    FX::setRecursiveShaderOpacity(this, seconds, 0);
    // The removal waits exactly as long as the fade lasts; a shorter delay would cut the fade off.
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &MapEditPanel::removeThis})}));
}

void MapEditPanel::removeThis()
{
    stopAllActions();
    removeFromParent();
}

// Binds the one name "menuCallback" and answers any other with an empty handler. The shared
// handler tells its buttons apart by tag. The name must not be null, since string_view measures
// its length.
engine::MenuHandler MapEditPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    return std::string_view(name) == "menuCallback" ? engine::MenuHandler{this, &MapEditPanel::mainPanelMenuCallback}
                                                    : engine::MenuHandler();
}

engine::ControlHandler MapEditPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool MapEditPanel::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}

void MapEditPanel::completedAnimationSequenceNamed(const char*) {}

// Buttons for the selection

void MapEditPanel::initControllButtons()
{
    constexpr float scale = 0.75f;
    // A further call changes nothing, so the row and its tags exist once per panel.
    if (m_controls)
        return;
    m_controls = Node::create();
    addChild(m_controls, BIGGER_ZORDER);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    float step = 0;
    for (int i = 0; const ControlButton& control : controls)
    {
        const auto frame = [](const char* name)
        { return getApp()->getTextureManager()->spriteWithFrameNameSafe(name); };
        engine::MenuItemSprite* const button = engine::MenuItemSprite::create(frame(control.picture), nullptr, nullptr,
                                                                              {this, &MapEditPanel::onMenuPressed});
        menuItemSelected(button);
        button->setTag(control.tag);
        button->setScale(scale);
        // The negative anchor lifts the picture above its position: a button 80 high, scaled by
        // 0.75, starts 6 units above the lower edge of its yellow back.
        button->setAnchorPoint({0.5f, -0.1f});
        // The first button's content width sets the spacing for all of them. At a width of 60 the
        // step is 90, and the buttons stand at -90, 0 and 90.
        if (i == 0)
            step = 1.5f * button->getContentSize().width;
        button->setPosition(static_cast<float>(i++ - 1) * step, 0);
        menu->addChild(button);
        Sprite* const back = frame("panelui_yellowback0.png");
        back->setAnchorPoint({0.5f, 0});
        back->setPosition(button->getPosition());
        m_controls->addChild(back, 0, control.backTag);
    }
    m_controls->addChild(menu, 1, controlMenu);
    moveControls();
}

/// Away from the screen, or above what is below them.
void MapEditPanel::moveControls()
{
    const float height = getWindow().height;
    // The row is hidden by moving it, not by making it invisible. In a window 640 high it waits at
    // -960; shown with a lift of 100 it stands at -220.
    m_controls->setPosition(0, m_areControlsShown ? m_lift - height / 2 : -1.5f * height);
}

// Asks the editor afresh which actions are possible, hides the other buttons and closes the gaps
// between the rest. Without an editor nothing is enabled and the whole row moves away.
void MapEditPanel::showControllButtons()
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    Node* const menu = m_controls->childByTag(controlMenu);
    std::vector<const ControlButton*> shown;
    for (const ControlButton& control : controls)
    {
        const bool isEnabled = editor && (editor.get()->*control.isEnabled)();
        menu->childByTag(control.tag)->setVisible(isEnabled);
        m_controls->childByTag(control.backTag)->setVisible(isEnabled);
        if (isEnabled)
            shown.push_back(&control);
    }
    const float width = menu->childByTag(controls[0].tag)->getContentSize().width;
    // Two buttons stand a little closer together than three. At a width of 60, two get a step of
    // 84 and stand at -42 and 42, three get a step of 90 and stand at -90, 0 and 90, and a single
    // one stands at 0.
    const float step = width * (shown.size() == 2 ? 1.4f : 1.5f);
    for (size_t i = 0; i < shown.size(); ++i)
    {
        // The size is unsigned, but the subtraction cannot wrap here, because the loop body runs
        // only when at least one button is shown.
        const float x = step * (static_cast<float>(i) - static_cast<float>(shown.size() - 1) / 2);
        menu->childByTag(shown[i]->tag)->setPositionX(x);
        m_controls->childByTag(shown[i]->backTag)->setPositionX(x);
    }
    m_areControlsShown = !shown.empty();
    moveControls();
}

void MapEditPanel::hideControllButtons()
{
    m_areControlsShown = false;
    moveControls();
}

void MapEditPanel::onMenuPressed(engine::Object* sender)
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!editor || !button)
        return;
    playClick();
    // The table entry with the sender's tag supplies the action; a tag that is not in the table
    // leads to no action.
    for (const ControlButton& control : controls)
        if (control.tag == button->getTag())
            return control.press(*editor);
}

// Save and cancel

engine::MenuItemSprite* MapEditPanel::getMainButton(int tag) const
{
    return dynamic_cast<engine::MenuItemSprite*>(find(tag));
}

void MapEditPanel::setMainButtonCaption(const char* text, int tag, bool grey)
{
    engine::MenuItemSprite* const button = getMainButton(tag);
    if (!button)
        return;
    // The old label has to go first, because the new one gets the same tag and a later lookup
    // could otherwise find the wrong one.
    button->removeChildByTag(captionTag);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    engine::Label* const label = menuItemAddFontAndSelected(
        text, font.fontFile, static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11)), button, true,
        true);
    if (!label)
        return;
    label->setGrayMode(grey);
    label->setTag(captionTag);
}

// Changes only the look: the menu item itself is not switched off, so mainPanelMenuCallback still
// makes its own checks before it saves.
void MapEditPanel::setMainButtonEnabled(bool enabled, int tag)
{
    engine::MenuItemSprite* const button = getMainButton(tag);
    if (!button)
        return;
    for (Node* const part : {button->getNormalImage(), button->getSelectedImage(), button->getDisabledImage(),
                             button->childByTag(captionTag)})
        if (part)
            part->setGrayMode(!enabled);
    // An enabled button darkens while it is pressed. A disabled one has its selected picture set
    // back to white, so pressing it shows no tint.
    if (auto* const selected = dynamic_cast<Sprite*>(button->getSelectedImage()))
        selected->setColor(enabled ? pressedColor : white);
}

void MapEditPanel::setMainButtonVisible(bool visible, int tag)
{
    if (engine::MenuItemSprite* const button = getMainButton(tag))
        button->setVisible(visible);
}

void MapEditPanel::mainPanelMenuCallback(engine::Object* sender)
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!editor || !button)
        return;
    if (button->getTag() == cancelButton)
    {
        playClick();
        // Cancel takes the same way as the back key, so both ask the same question before changes
        // are dropped.
        respondToBackBtn();
        return;
    }
    if (button->getTag() != saveButton)
        return;
    // In this mode saving is left to tryToSaveCollision, and the map state is not changed from
    // here.
    if (editor->isLoadingCollisionCheckEditMode())
    {
        playClick();
        editor->abandonSelectMove();
        return editor->tryToSaveCollision();
    }
    if (!editor->checkIfCanSave())
        return showOverFarm("mapedit_cant_save");
    playClick();
    // The selection is let go before the map is saved. The state signal comes last, so its
    // listeners find the map saved and the mirror flag set.
    editor->abandonSelectMove();
    editor->removeAreaBaseChks();
    editor->saveToGameMap();
    editor->setNeedShowMirrorLayer(true);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

// Returns false only when it has sent a request to check another layout; each other path returns
// true, whether it left the editor, asked first or did nothing.
bool MapEditPanel::respondToBackBtn()
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    if (!editor)
        return true;
    if (editor->isLoadingCollisionCheckEditMode())
    {
        if (editor->isNeedChangeMirror())
        {
            // While a layout request is still waiting for its answer, a repeated press must not
            // send a second one.
            if (LayoutRequest::isWaiting())
                return true;
            const int current = GlobalData::instance()->getCurrentMapMirror(0);
            QMGameStateController::instance()->syncWebService(new CheckMirrorData(nextLayout(current), this));
            return false;
        }
        if (!editor->checkIfCanSave())
            showFarmTip(localized("overlap_checking_map_editor"));
        return true;
    }
    // Unchanged areas need no question, so the editor is left at once. Otherwise the alert
    // decides, and its answer arrives in clickedButtonAtIndex.
    if (!editor->checkIfAreaBaseChanged())
    {
        editor->abandonSelectMove();
        leaveWithoutSaving();
        return true;
    }
    QMAlertWindow::Show(leaveAlert, localized("confirm_quite_editor_mode_map_editor"), this, localized("OK"),
                        localized("cancel"));
    return true;
}

void MapEditPanel::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // The tag ties the answer to the question about leaving. Any other button, another alert or a
    // null window leaves the editor open.
    if (index == AlertButtonOk && window && window->getTag() == leaveAlert)
        leaveWithoutSaving();
}

// Ends like a normal save in mainPanelMenuCallback, but with resetGameMap in place of
// saveToGameMap. Here too the signal comes after the flag.
void MapEditPanel::leaveWithoutSaving()
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    if (!editor)
        return;
    editor->resetGameMap();
    editor->setNeedShowMirrorLayer(true);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

// Buttons for the modes

void MapEditPanel::disableFunctionButtons()
{
    if (Node* const group = find(modeGroup))
        group->setVisible(false);
}

void MapEditPanel::resetButtons()
{
    for (int i = 0; i < modeButtons; ++i)
    {
        hideButtonOption(i);
        m_isOn[i] = false;
    }
}

// Gives the number of the first mode button under the point, from 0, or -1 when there is none.
// Callers test for a negative number before building a tag from it.
int MapEditPanel::getTouchedButtonId(const Point& point)
{
    for (int i = 0; i < modeButtons; ++i)
        if (containsTouchLocation(point, find(firstModeButton + i)))
            return i;
    return -1;
}

void MapEditPanel::onTouchedButtonBegin(const Point& point)
{
    m_pressedButton = getTouchedButtonId(point);
    // Tints the sprites of both faces, including the hidden one, and onTouchedButtonEnd whitens
    // them all again, so it does not matter which face is showing by then.
    if (Node* const button = m_pressedButton < 0 ? nullptr : find(firstModeButton + m_pressedButton))
        for (engine::Object* const child : *button->getChildren())
            if (auto* const sprite = dynamic_cast<Sprite*>(child))
                sprite->setColor(pressedColor);
}

void MapEditPanel::onTouchedButtonEnd()
{
    Node* const button = m_pressedButton < 0 ? nullptr : find(firstModeButton + m_pressedButton);
    if (!button)
        return;
    for (engine::Object* const child : *button->getChildren())
        if (auto* const sprite = dynamic_cast<Sprite*>(child))
            sprite->setColor(white);
    playClick();
}

namespace
{
/// The second child of a button is its look while it is off, the third while it is on.
void showFace(Node* button, int index, bool on)
{
    constexpr int firstFace = 11111;
    // Each button owns a block of ten tags. For button 2 the block starts at 11131, its off face
    // is 11132 and its on face 11133.
    const int back = firstFace + 10 * index;
    if (Node* const face = button ? button->childByTag(back + 1) : nullptr)
        face->setVisible(!on);
    if (Node* const face = button ? button->childByTag(back + 2) : nullptr)
        face->setVisible(on);
}
}

void MapEditPanel::showButtonOption(int button)
{
    if (button < 0 || button >= modeButtons)
        return;
    m_shownOption = button;
    showFace(find(firstModeButton + button), button, true);
    if (modes[button].tip)
        showHudTip(localized(modes[button].tip));
}

// Does not touch m_shownOption, so pressModeButton can still ask which option was shown last. A
// number out of range is ignored.
void MapEditPanel::hideButtonOption(int button)
{
    constexpr int optionTag = 99;
    if (button < 0 || button >= modeButtons)
        return;
    Node* const node = find(firstModeButton + button);
    if (node)
        node->removeChildByTag(optionTag);
    showFace(node, button, false);
}

bool MapEditPanel::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // exchange sets the flag and returns its earlier value. ccTouchEnded and ccTouchCancelled must
    // clear it, or no later touch would get past this line.
    if (std::exchange(m_isTouched, true))
        return false; // a second finger presses nothing here
    if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        if (Node* const root = hud->childByTag(HUDTag::root))
            root->removeChildByTag(HUDTag::guideHand);
    // Cleared first because a restricted panel skips the search below, and an old number would
    // then switch off the editor's touches.
    m_pressedButton = -1;
    if (!m_isRestricted)
        onTouchedButtonBegin(touch->getLocation());
    m_isTouchMoved = false;
    // A finger on a mode button must not also act on the map beneath it. The next touch that
    // misses the buttons turns the editor's touches on again.
    if (m_editor)
        m_editor->setTouchEnabled(m_pressedButton < 0);
    return true;
}

void MapEditPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void MapEditPanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr int shortestPause = 501; ///< between two taps that count
    // Holds the panel until the method returns, since its members are still used after some of the
    // calls below.
    const Ref<MapEditPanel> keep(this);
    m_isTouched = false;
    if (!m_isTouchMoved && onTouchTemporyArea(touch))
    {
        m_pressedButton = -1;
        return;
    }
    if (m_isRestricted)
        return;
    // Needs m_pressedButton to find the tinted button, so it has to run before the exchange below
    // clears the number.
    onTouchedButtonEnd();
    const int pause = QMUtils::getMilliSpan(m_lastTouchEnd);
    // The clock restarts at each release that gets this far, even one that is then rejected.
    // Releases at 0, 400 and 800 ms give two pauses of 400, so both later taps are dropped.
    m_lastTouchEnd = QMUtils::getMilliCount();
    const int button = std::exchange(m_pressedButton, -1);
    // A finger that moved must still end on the button where it began; one that never moved needs
    // no second look.
    if (button >= 0 && pause >= shortestPause &&
        (!m_isTouchMoved || getTouchedButtonId(touch->getLocation()) == button))
        pressModeButton(button);
}

void MapEditPanel::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // Restores the colours and forgets the press without changing the mode, and lets the next
    // touch in.
    m_isTouched = false;
    onTouchedButtonEnd();
    m_pressedButton = -1;
}

// Keeps at most one mode on by clearing the others first. With mode 0 on, pressing 1 turns 0 off
// and 1 on; pressing 1 again returns the editor to Normal.
void MapEditPanel::pressModeButton(int button)
{
    const Ref<GameMapEditLayer> editor(m_editor.get());
    for (int i = 0; i < modeButtons; ++i)
        if (i != button)
        {
            m_isOn[i] = false;
            hideButtonOption(i);
        }
    // Acts once per press instead of toggling: its m_isOn entry stays as it is, so each press
    // sends the mode to the editor again.
    if (button == removeAll)
    {
        if (editor)
            editor->setDragSelectMode(modes[button].mode);
        return;
    }
    m_isOn[button] = !m_isOn[button];
    if (m_isOn[button])
    {
        hideButtonOption(m_shownOption);
        showButtonOption(button);
        if (editor)
            editor->setDragSelectMode(modes[button].mode);
        return;
    }
    // showButtonOption recorded the button when it was turned on, so this message belongs to the
    // tapToTemporary mode alone; the others go off without a tip.
    if (m_shownOption == tapToTemporary)
        showHudTip(localized("remove_mode_off_map_editor"));
    hideButtonOption(button);
    if (editor)
        editor->setDragSelectMode(MapEditMode::Normal);
}
