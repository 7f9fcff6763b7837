/*
 * Runs the panel on which the player picks a layout of the farm to edit it, put it in use or copy
 * it over another. Building the panel takes a new picture of the layout in use and marks that
 * layout and the selected one. Touches end in setCellSelected, buttons in menuCallback, and
 * answered questions in clickedButtonAtIndex. From there the requests leave through sendNext. They
 * act on m_selectedLayout, which stays the source while copy mode is on and a touch names the
 * target.
 */
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Editor/MirrorRequests.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <string_view>
#include <utility>

using engine::Node;
using engine::Ref;
using engine::Sprite;
using Zentik::localized;
using namespace MapEditor;

namespace
{
constexpr int farmOnScreen = 0;

// Nodes of the layout, below its only child
constexpr int titlePlace = 3;
constexpr int menuTag = 4;
constexpr int hintArea = 5;
// Cells count from 0 and layouts from 1: the node with tag 6 is cell 0 and shows layout 1. The
// frames from tag 60 on follow the same count.
constexpr int firstCell = 6;
constexpr int firstFrame = 60;

// Buttons
constexpr int helpButton = 40;
constexpr int closeButton = 41;
constexpr int editButton = 42;
constexpr int copyButton = 43;
constexpr int useButton = 44;

// Within a cell
constexpr int pictureHolder = 100;
// Tags from here on lie inside the picture holder, lower ones directly in the cell. getCellNode
// relies on this split.
constexpr int pictureFrame = 1001;
constexpr int selectedMark = 1002;
constexpr int backdrop = 101;
constexpr int oldStatus = 102;
constexpr int inUseMark = 103;

// Nodes that come in code
constexpr int maskTag = 20171019;
constexpr int pictureTag = 10000;
constexpr int noPictureTag = 20150909;
constexpr int statusTag = 150;
constexpr int copyHand = 20150827;
constexpr int helpArrow = 20160728;

// Questions. That for a copy has the number of the layout as its tag.
constexpr int editAlert = 20160722;
constexpr int useAlert = 20160723;

constexpr const char* helpSeenKey = "map_editor_choose";
constexpr float captureZoom = 1.3f;
constexpr engine::Color3B green{0, 102, 0};
constexpr engine::Color3B brown{153, 51, 0};

// The result is a layout number, so take 1 off to get its cell.
int layoutInUse()
{
    return GlobalData::instance()->getCurrentMapMirror(farmOnScreen);
}

bool hasPictureFile(int layout)
{
    return getApp()->getFileManager()->fileExistsAtPath(GameMapEditLayer::getLocalCaptureFilePath(layout).c_str());
}

CFontManager::fontConfig sized(CFontManager::fontConfig font, float size, const engine::Color3B& color)
{
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    font.color = color;
    return font;
}

engine::Label* makeLabel(const char* text, const CFontManager::fontConfig& font)
{
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    return label;
}

void show(Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}

void ask(const char* question, QMAlertWindowDelegate* panel, int tag)
{
    QMAlertWindow::Show(tag, localized(question), panel, localized("OK"), localized("OK"), localized("cancel"));
}

/// In the middle of the frame, as large as fits.
void putPicture(Node* frame, Sprite* picture)
{
    // Without this, pictures would pile up whenever a cell is shown again.
    frame->removeChildByTag(pictureTag);
    const engine::Size room = frame->getContentSize();
    const engine::Size size = picture->getContentSize();
    // The smaller ratio wins, so the whole picture fits: 400 by 300 in a frame of 200 by 100 is
    // scaled by a third. The lower limit of 1 avoids a division by zero for an empty picture.
    picture->setScale(std::min(room.width / std::max(1.0f, size.width), room.height / std::max(1.0f, size.height)));
    picture->setPosition(room.width / 2, room.height / 2);
    frame->addChild(picture, 0, pictureTag);
}
}

// Life

MapEditChooseMirror* MapEditChooseMirror::create()
{
    auto* const panel = new MapEditChooseMirror;
    return engine::autoreleased(panel, panel->init());
}

MapEditChooseMirror::MapEditChooseMirror() = default;

MapEditChooseMirror::~MapEditChooseMirror() = default;

bool MapEditChooseMirror::init()
{
    if (!CPanel::init())
        return false;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, -1, maskTag);
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Map_editor.ccbi", this, &animations, true);
    m_layout = root ? root->childByTag(0) : nullptr;
    // The rest of the class uses m_layout and m_animations without a check, so the panel must not
    // come into being without them.
    if (!m_layout || !animations)
        return false;
    m_animations = animations;
    root->setVisible(true);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    initMenus();
    initStatus();
    initTitle();
    // Has to run before a cell is selected, because it fills m_hasPicture, which decides about the
    // copy button.
    initPictures();
    initInfoLabel();
    // If the number in use is out of range, no cell is marked and the copy button stays off.
    const int cell = layoutInUse() - 1;
    if (cell >= 0 && cell < layouts)
    {
        // setUsed switches the selected marks as well, so the selection comes second and has the
        // last word.
        setUsed(cell);
        // A layout that was chosen already stays selected, otherwise the one in use is.
        setCellSelected(m_selectedLayout > 0 ? m_selectedLayout - 1 : cell);
    }
    return true;
}

// Null if the menu or the button is missing. setCaption and setMenuItemEnabled accept that.
engine::MenuItemSprite* MapEditChooseMirror::getButton(int tag) const
{
    Node* const menu = m_layout->childByTag(menuTag);
    return menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

Node* MapEditChooseMirror::getCellNode(int cell, int tag) const
{
    Node* const node = m_layout->childByTag(firstCell + cell);
    if (!node || tag < pictureFrame)
        return node ? node->childByTag(tag) : nullptr;
    Node* const holder = node->childByTag(pictureHolder);
    return holder ? holder->childByTag(tag) : nullptr;
}

void MapEditChooseMirror::setCaption(int button, const char* key)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (engine::MenuItemSprite* const item = getButton(button))
        menuItemAddFontAndSelected(key, font.fontFile, font.size, item, true, true);
}

void MapEditChooseMirror::initMenus()
{
    setCaption(editButton, "mirror_menu_edit");
    setCaption(copyButton, "mirror_menu_copy");
    setCaption(useButton, "mirror_menu_use");
    if (engine::MenuItemSprite* const help = getButton(helpButton))
        menuItemSelected(help);
    // Off until setCellSelected finds a layout that has a picture.
    setMenuItemEnabled(getButton(copyButton), false);
}

void MapEditChooseMirror::initStatus()
{
    for (int cell = 0; cell < layouts; ++cell)
        show(m_layout->childByTag(firstFrame + cell), false);
}

void MapEditChooseMirror::initTitle()
{
    const Node* const place = m_layout->childByTag(titlePlace);
    engine::Label* const title = makeLabel(localized("map_mirror_editor_title"),
                                           sized(CFontManager::shareFontManager()->getDialogTitleFont(), 18, green));
    if (place)
        title->setPosition(place->getPosition());
    m_layout->addChild(title, 1);
}

void MapEditChooseMirror::initPictures()
{
    for (int cell = 0; cell < layouts; ++cell)
    {
        // What stands on the farm may have changed since the last picture, with and without the editor.
        if (const std::string path = GameMapEditLayer::getLocalCaptureFilePath(cell + 1); cell + 1 == layoutInUse())
        {
            GameUtil::createCaptureImage(path, captureZoom);
            // The path stays the same, so the cache would go on giving out the old picture.
            engine::TextureCache::instance()->remove(path);
        }
        showPicture(cell);
    }
}

void MapEditChooseMirror::showPicture(int cell)
{
    Node* const frame = getCellNode(cell, pictureFrame);
    if (!frame)
        return;
    const std::string path = GameMapEditLayer::getLocalCaptureFilePath(cell + 1);
    Sprite* picture = hasPictureFile(cell + 1) ? Sprite::create(path) : nullptr;
    // False without a file, and also when no sprite could be made from it. The copy button follows
    // this value, not the file.
    m_hasPicture[cell] = picture;
    if (!picture)
        picture = Sprite::create("blink.png");
    if (picture)
        putPicture(frame, picture);
    // The caption may be left from an earlier call, when there was no picture yet.
    frame->removeChildByTag(noPictureTag);
    constexpr const char* key = "mirror_no_image";
    const char* const text = localized(key);
    // A text equal to its key means that there is no translation, and a bare key isn't shown to
    // the player.
    if (m_hasPicture[cell] || std::string_view(text) == key)
        return;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = brown;
    if (engine::Label* const label = addCaption(frame, text, font))
        label->setTag(noPictureTag);
}

void MapEditChooseMirror::initInfoLabel()
{
    Node* const area = m_layout->childByTag(hintArea);
    if (!area)
        return;
    m_hint = makeLabel(localized("mirror_tips"),
                       sized(CFontManager::shareFontManager()->getItemDescriptionFont(), 13, {246, 75, 21}));
    m_hint->setAnchorPoint({0.5f, 0});
    m_hint->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    area->addChild(m_hint);
    engine::MenuItemSprite* const help = getButton(helpButton);
    // The arrow points to the help button until the player has opened the help once. menuCallback
    // stores that.
    if (!help || engine::UserDefaults::instance()->getBool(helpSeenKey))
        return;
    const engine::Size size = help->getContentSize();
    if (Sprite* const arrow = GameUtil::showArrowToObject(help, {size.width / 2, size.height / 2}, true))
    {
        arrow->setRotation(0);
        arrow->setTag(helpArrow);
    }
}

void MapEditChooseMirror::updateInfoLabel(const std::string& text)
{
    // An empty text keeps the present hint.
    if (m_hint && !text.empty())
        m_hint->setString(text);
}

void MapEditChooseMirror::onEnter()
{
    CPanel::onEnter();
    startTouches(this, false);
    // Set before the animation starts, so that the end of a sequence reaches
    // completedAnimationSequenceNamed.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void MapEditChooseMirror::onExit()
{
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(maskTag)))
        mask->willClose();
    // The animations must not report to a panel that has left the scene.
    m_animations->setDelegate(nullptr);
    stopTouches(this);
    CPanel::onExit();
}

engine::MenuHandler MapEditChooseMirror::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // All buttons of the layout share one handler, which tells them apart by tag.
    return std::string_view(name) == "menuCallback" ? engine::MenuHandler{this, &MapEditChooseMirror::menuCallback}
                                                    : engine::MenuHandler();
}

engine::ControlHandler MapEditChooseMirror::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool MapEditChooseMirror::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}

void MapEditChooseMirror::completedAnimationSequenceNamed(const char* name)
{
    // The close button only starts this sequence. The layer is closed when the sequence has run to
    // its end.
    if (std::string_view(name) == "close")
        GameScene::sharedInstance()->closeMapChooseMirrorLayer();
}

bool MapEditChooseMirror::respondToBackBtn()
{
    // The server copies the layout in any case, and its picture has to follow.
    if (m_isCopying && LayoutRequest::isWaiting())
        return true;
    // In copy mode the first press only leaves the mode, and the next one closes the panel,
    // without the closing animation.
    if (m_isCopying)
        exitCopyMode();
    else
        GameScene::sharedInstance()->closeMapChooseMirrorLayer();
    return true;
}

// The three layouts

void MapEditChooseMirror::setUsed(int cell)
{
    constexpr int inFront = 100;
    for (int i = 0; i < layouts; ++i)
    {
        const bool isUsed = i == cell;
        Node* const node = m_layout->childByTag(firstCell + i);
        if (!node)
            continue;
        auto* const back = dynamic_cast<engine::NineSliceSprite*>(node->childByTag(backdrop));
        if (back)
            back->setColor(isUsed ? engine::Color3B{212, 216, 0} : engine::Color3B{255, 255, 255});
        show(node->childByTag(inUseMark), isUsed);
        show(getCellNode(i, selectedMark), isUsed);
        // Removes the status that came with the layout and the one from an earlier call, so that
        // just the new label remains.
        node->removeChildByTag(oldStatus);
        node->removeChildByTag(statusTag);
        engine::Label* const status =
            makeLabel(localized(isUsed ? "mirror_in_use" : "mirror_standy"),
                      sized(CFontManager::shareFontManager()->getButtonFont(13), 13, isUsed ? green : brown));
        // Without a backdrop the label keeps its default position.
        if (back)
            status->setPosition(back->getPosition());
        node->addChild(status, inFront, statusTag);
    }
}

void MapEditChooseMirror::setCellSelected(int cell)
{
    const int layout = cell + 1;
    if (cell < 0 || cell >= layouts)
        return;
    // In copy mode a touch names the target and leaves m_selectedLayout alone. The layout in use
    // and the source itself are refused with a tip.
    if (m_isCopying)
    {
        if (layout == layoutInUse())
            return showFarmTip(localized("mirror_cannot_copy_tocurrent"));
        if (layout == m_selectedLayout)
            return showFarmTip(localized("mirror_cannot_copy_toself"));
        // The question carries the target as its tag, and clickedButtonAtIndex reads it from
        // there.
        return ask("map_mirror_copy_alert", this, layout);
    }
    m_selectedLayout = layout;
    // Putting the layout in use once more would change nothing, so the button is off for it.
    setMenuItemEnabled(getButton(useButton), layout != layoutInUse());
    // A layout without a picture can't be the source of a copy.
    setMenuItemEnabled(getButton(copyButton), m_hasPicture[cell]);
    for (int i = 0; i < layouts; ++i)
    {
        const bool isSelected = i == cell;
        show(m_layout->childByTag(firstFrame + i), isSelected);
        show(getCellNode(i, selectedMark), isSelected);
        if (Node* const holder = getCellNode(i, pictureHolder))
            holder->runAction(engine::ScaleTo::create(isSelected ? 0.5f : 0.25f, isSelected ? 1.05f : 1));
    }
}

int MapEditChooseMirror::getTouchedCell(engine::Touch* touch) const
{
    // The frames, not the cells, serve as touch areas.
    for (int i = 0; i < layouts; ++i)
        if (containsTouchLocation(touch, m_layout->childByTag(firstFrame + i)))
            return i;
    return -1;
}

void MapEditChooseMirror::cellsTouchBegin(engine::Touch* touch)
{
    m_touchedCell = getTouchedCell(touch);
}

void MapEditChooseMirror::cellsTouchEnd(engine::Touch* touch)
{
    // Forgets the cell in any case, so an old touch can't count later. Only a touch that begins
    // and ends on the same cell selects it: from cell 0 to cell 1 does nothing.
    const int cell = std::exchange(m_touchedCell, -1);
    if (cell >= 0 && getTouchedCell(touch) == cell)
        setCellSelected(cell);
}

bool MapEditChooseMirror::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    cellsTouchBegin(touch);
    return true;
}

void MapEditChooseMirror::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    cellsTouchEnd(touch);
}

// Buttons

void MapEditChooseMirror::setMenuItemEnabled(engine::MenuItem* item, bool enabled)
{
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(item);
    if (!button)
        return;
    // The caption is the child with tag 0.
    if (Node* const caption = button->childByTag(0))
        caption->setGrayMode(!enabled);
    // The disabled image is always grey, since it stands for that state alone. A button without
    // one has its normal image turned grey or back.
    if (Node* const disabled = button->getDisabledImage())
        disabled->setGrayMode(true);
    else if (Node* const normal = button->getNormalImage())
        normal->setGrayMode(!enabled);
    button->setEnabled(enabled);
}

void MapEditChooseMirror::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    const bool hasVisitors = RoadController::sharedInstance()->isAnyNPCPetBoxOnMap();
    switch (button ? button->getTag() : 0)
    {
    case helpButton:
        showSlides("Guide_map_editor02.ccbi");
        // Without the arrow the help has been seen already, and there is nothing to store.
        if (!getButton(helpButton)->childByTag(helpArrow))
            return;
        getButton(helpButton)->removeChildByTag(helpArrow);
        engine::UserDefaults::instance()->setBool(helpSeenKey, true);
        return engine::UserDefaults::instance()->flush();
    case closeButton:
        return m_animations->runAnimationsForSequenceNamed("close");
    case editButton:
        // Editing another layout means switching to it, so the player is asked first if visitors
        // are on the map. Editing the one in use goes ahead at once.
        if (hasVisitors && m_selectedLayout != layoutInUse())
            return ask("map_editor_npc_leaving", this, editAlert);
        return editMenuCallback();
    case copyButton:
        // The same button starts copy mode and, captioned as cancel, ends it.
        return m_isCopying ? exitCopyMode() : enterCopyMode();
    case useButton:
        return hasVisitors ? ask("map_editor_npc_leaving", this, useAlert) : activeMenuCallback();
    default:
        return;
    }
}

void MapEditChooseMirror::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Goes on only if the player agreed and the panel is still on the scene, as it may have been
    // closed while the question was open.
    if (index != AlertButtonLeft || !window || !getParent())
        return;
    const int tag = window->getTag();
    if (tag == useAlert)
        return activeMenuCallback();
    if (tag == editAlert)
        return editMenuCallback();
    // Any tag left by now should be a target layout. The tags of the other two questions are far
    // above the layout numbers, so they can't be mixed up.
    const auto isLayout = [](int number) { return number >= 1 && number <= layouts; };
    // With layout 1 selected, tag 3 copies 1 to 3, while tag 1 is dropped.
    if (!isLayout(m_selectedLayout) || !isLayout(tag) || tag == m_selectedLayout)
        return;
    // Stays set until the answer is there, because copySuccessCallBack needs it.
    m_copyTarget = tag;
    sendNext({this, &MapEditChooseMirror::scheduleSendRequestCopy});
}

/// The farm's actions go first.
void MapEditChooseMirror::sendNext(const engine::Callback<>& request)
{
    QMGameStateManager::sharedManager()->postActions(true);
    // Drops a request that is scheduled but not yet sent, so that two quick taps send only the
    // last one.
    stopAllActions();
    // The request starts when the action is run, no longer inside the callback of the button or
    // question.
    runAction(engine::Sequence::create({engine::Delay::create(0), engine::CallFunction::create(request)}));
}

void MapEditChooseMirror::editMenuCallback()
{
    // Another layout has to be loaded first. Only the one in use can be opened directly.
    if (m_selectedLayout != layoutInUse())
        return sendNext({this, &MapEditChooseMirror::scheduleSendRequestEdit});
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_mapEdit);
    const GameMap* const map = mapOnScreen();
    // Closing the layer may release the last reference to the panel while this method is still
    // running.
    const Ref<MapEditChooseMirror> keep(this);
    GameScene::sharedInstance()->closeMapChooseMirrorLayer();
    if (GameMapEditLayer* const editor = map ? map->getMapEditLayer() : nullptr)
        editor->checkMirrorbackUp();
}

void MapEditChooseMirror::activeMenuCallback()
{
    sendNext({this, &MapEditChooseMirror::scheduleSendRequestUse});
}

void MapEditChooseMirror::scheduleSendRequestEdit()
{
    // Editing and using send the same request. The last argument tells them apart: false here,
    // true for use.
    QMGameStateController::instance()->syncWebService(new LoadMirrorData(m_selectedLayout, this, false));
}

void MapEditChooseMirror::scheduleSendRequestUse()
{
    QMGameStateController::instance()->syncWebService(new LoadMirrorData(m_selectedLayout, this, true));
}

void MapEditChooseMirror::scheduleSendRequestCopy()
{
    QMGameStateController::instance()->syncWebService(new CopyMirrorData(m_selectedLayout, m_copyTarget, this));
}

// Copying

void MapEditChooseMirror::showHelpArrow(bool shown)
{
    // The arrow exists only until the help has been opened, so finding none is normal.
    if (Node* const arrow = findNode(getButton(helpButton), {helpArrow}))
        arrow->setVisible(shown);
}

void MapEditChooseMirror::enterCopyMode()
{
    m_isCopying = true;
    showHelpArrow(false); // the hands on the layouts lead on
    // Neither edit nor use is possible until exitCopyMode, so the source can't change under a
    // copy.
    setMenuItemEnabled(getButton(editButton), false);
    setMenuItemEnabled(getButton(useButton), false);
    setCaption(copyButton, "cancel");
    updateInfoLabel(localized("mirror_tips_copy"));
    // Puts a hand on each layout that can be a target. Of three, with 2 selected and 1 in use,
    // only 3 gets one. If none is selected, there are no hands.
    for (int cell = 0; m_selectedLayout > 0 && cell < layouts; ++cell)
    {
        Node* const node = m_layout->childByTag(firstCell + cell);
        if (!node || cell + 1 == m_selectedLayout || cell + 1 == layoutInUse())
            continue;
        GuideHand* const hand = GuideHand::create();
        node->addChild(hand, BIGGER_ZORDER, copyHand);
        hand->pointAt(middleOf(*node), GuideHand::Direction::Up);
    }
}

void MapEditChooseMirror::exitCopyMode()
{
    m_isCopying = false;
    showHelpArrow(true);
    // Marks that no copy is under way, so a later copySuccessCallBack returns at once.
    m_copyTarget = -1;
    for (int cell = 0; cell < layouts; ++cell)
        if (Node* const node = m_layout->childByTag(firstCell + cell))
            node->removeChildByTag(copyHand);
    setCaption(copyButton, "mirror_menu_copy");
    updateInfoLabel(localized("mirror_tips"));
    setMenuItemEnabled(getButton(editButton), true);
    // Edit is possible for any selected layout, use again only for one that isn't in use yet.
    setMenuItemEnabled(getButton(useButton), m_selectedLayout != layoutInUse());
}

void MapEditChooseMirror::copyAndReloadCellImage(int fromLayout, int toLayout)
{
    // Without a picture of the source, the target keeps the one it has.
    if (!hasPictureFile(fromLayout))
        return;
    const std::string target = GameMapEditLayer::getLocalCaptureFilePath(toLayout);
    getApp()->getFileManager()->copyFile(GameMapEditLayer::getLocalCaptureFilePath(fromLayout).c_str(), target.c_str());
    // The target's old picture may still be cached under this path, and showPicture would show it
    // again.
    engine::TextureCache::instance()->remove(target);
    showPicture(toLayout - 1);
}

void MapEditChooseMirror::copySuccessCallBack()
{
    // Kept in a local, since exitCopyMode resets the member before the target is selected.
    const int target = m_copyTarget;
    if (target < 1)
        return;
    copyAndReloadCellImage(m_selectedLayout, target);
    // An edit of the old layout that broke off must not be offered for the new one.
    GameMapEditLayer::removeLocalFile(target);
    // Must come before the selection: in copy mode setCellSelected would take the target for a new
    // copy and ask or refuse.
    exitCopyMode();
    // The copy is selected now, so edit and use apply to it: target 2 is cell 1.
    setCellSelected(target - 1);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("map_editor_copy", ""));
}
