/*
 * Builds the editor's panel around a captured picture and runs its tools. initSharePicPanel clears
 * the previous panel, restores the player's choices, loads the layout and lays the picture with
 * its drawing surface on the canvas, and only then picks a tool, colours and sizes. Presses in the
 * panel come to onClickMenuItem, which passes them on by the button's tag. Sizes and colours go
 * into m_editor and are saved at each change. The emoji strip is built when its tool is first
 * opened, and a long press on it lifts a copy of an emoji into m_floating.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Photos/CColorSelector.h"
#include "Game/Photos/CScreenShotEditorLayer.h"
#include "Game/Photos/CScrollViewPager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Library/Tracking/CTrackingService.h"

#include <algorithm>
#include <cstdio>
#include <string_view>

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;

// The panel of the editor, with its tools.

namespace
{
constexpr const char* tutorialKey = "screenshot_editor_tutorial_switch";
constexpr int eraseAlert = 1000;

// White leaves a button's image in its own colours, while the other tint darkens it.
constexpr engine::Color3B chosenColor{255, 255, 255};
constexpr engine::Color3B otherColor{187, 104, 32};
// Black is not among them, so a stored 0 can mean that no colour was chosen.
constexpr engine::Color3B palette[] = {{239, 0, 0},  {255, 89, 31}, {255, 178, 28}, {242, 255, 31}, {168, 255, 31},
                                       {53, 255, 0}, {0, 254, 245}, {5, 193, 255},  {5, 87, 255},   {198, 25, 255}};

/// A tool with its button and the panel below it.
struct Tool
{
    CScreenShotEditor::EditMode mode;
    const char* button;
    const char* panel;
};
// One row for each tool. switchMode shows the panel of the matching row and hides the others, so a
// new tool needs a row here.
constexpr Tool tools[] = {{CScreenShotEditor::EditModeEmoji, "btnEmotion", "anim3"},
                          {CScreenShotEditor::EditModeDraw, "btnDraw", "anim1"},
                          {CScreenShotEditor::EditModeText, "btnText", "anim2"}};

/// A button that stands for a size of the brush or the font.
struct SizeButton
{
    const char* name;
    unsigned size;
};
// The middle size must stay second, because findButton falls back on that place, and no size may
// be 0, which choose returns for no match.
constexpr SizeButton brushButtons[] = {{"btnBrushSize1", 1}, {"btnBrushSize2", 2}, {"btnBrushSize3", 3}};
constexpr SizeButton fontButtons[] = {{"fontSizeSmall", 24}, {"fontSizeMiddle", 28}, {"fontSizeBig", 32}};

/// Lights the pressed button up and answers its size.
unsigned choose(const LayoutMembers& nodes, const SizeButton (&buttons)[3], const Node* pressed)
{
    // Stays 0 when the pressed button is null or belongs to another group. All three buttons are
    // then dimmed and the callers store nothing.
    unsigned size = 0;
    for (const SizeButton& button : buttons)
        if (auto* const item = nodes.get<MenuItemSprite>(button.name))
        {
            item->setColor(item == pressed ? chosenColor : otherColor);
            if (item == pressed)
                size = button.size;
        }
    return size;
}

/// The middle one for an unknown size.
Node* findButton(const LayoutMembers& nodes, const SizeButton (&buttons)[3], unsigned size)
{
    // A stored font size of 30 matches no row, so fontSizeMiddle is found, and selectFont then
    // saves 28 in its place.
    const auto* const found = std::find_if(std::begin(buttons), std::end(buttons),
                                           [size](const SizeButton& button) { return button.size == size; });
    return nodes.get(found == std::end(buttons) ? buttons[1].name : found->name);
}

// Takes null, so parts that the layout lacks need no test by the caller.
void show(Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}

/// The first one when none was chosen yet.
void chooseColor(CColorSelector* selector, unsigned color)
{
    engine::Color3B chosen;
    // 0 unpacks to black, which the palette lacks, so the selector is left to settle on a colour.
    CScreenShotEditor::integerToRGB(color, chosen.r, chosen.g, chosen.b);
    if (selector)
        selector->setSelectedColor(chosen);
}

void tint(const LayoutMembers& nodes, std::initializer_list<const char*> names, const engine::Color3B& color)
{
    for (const char* const name : names)
        if (auto* const sprite = nodes.get<Sprite>(name))
            sprite->setColor(color);
}
}

// Building it

bool CScreenShotEditorLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Nodes meant for another owner are refused before their name is looked at.
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler CScreenShotEditorLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The buttons of the layout share this one selector and are told apart by tag. string_view
    // compares the text, where the bare pointers would compare addresses.
    if (target != this || std::string_view(name) != "onClickMenuItem")
        return {};
    return {this, &CScreenShotEditorLayer::onClickMenuItem};
}

bool CScreenShotEditorLayer::initSharePicPanel()
{
    constexpr engine::Color4B dim{0, 0, 0, 150};
    // Comes first because it also sets the mode back to none. Otherwise switchMode below would
    // find the draw tool already chosen and return without setting up the new panel.
    removeEditorPanel();
    m_editor.restoreUserData();
    m_isCapturing = false;
    loadTextureSheet("ScreenshotEditor.plist");
    MaskLayer* const mask = MaskLayer::node(dim);
    // Above the simple HUD, which lies at -2.
    addChild(mask, -1);
    m_panel = addPanelLayout(*this, "Screenshot_Editor.ccbi", m_animations);
    // The canvas is required, since addCapturePic uses it without a test. Other nodes may be
    // absent.
    if (!m_panel || !m_nodes.get("canvasNode"))
        return false;
    setMask(mask);
    show(m_nodes.get("btnShare"), GameUtil::gIsAllowSocialShare());
    addCapturePic();
    // Must precede selectBrush, which can scale the brush only once it exists.
    initScreenshotEditor();
    m_animations->setDelegate(this);
    // A timeline here, not the node of the same name that serves as the draw panel.
    m_animations->runAnimationsForSequenceNamed("anim1");

    m_brushColors = addColorSelector("sliderThumb1", "sliderBg1");
    m_textColors = addColorSelector("sliderThumb2", "sliderBg2");
    chooseColor(m_brushColors, m_editor.getBrushColor());
    chooseColor(m_textColors, m_editor.getTextColor());
    // From here on isEditing is true, and close will save the choices.
    switchMode(CScreenShotEditor::EditModeDraw);
    selectBrush(findButton(m_nodes, brushButtons, m_editor.getBrushSize()));
    selectFont(findButton(m_nodes, fontButtons, m_editor.getFontSize()));

    for (const char* const mark : {"sprtMove", "textFrame"})
        if (Node* const node = m_nodes.get(mark))
        {
            // As children of the picture the marks share its coordinates and scale. They stay
            // outside m_edits, which holds the player's own work.
            m_picture->addChild(node);
            node->setVisible(false);
        }
    if (auto* const text = m_nodes.get<MenuItemSprite>("btnText"))
        text->setEnabled(GlobalData::instance()->getConfigData()->getEnableScreenShotEditorText());

    // The flag is set as soon as the slides open, so they count as seen even if the player leaves
    // them early.
    if (!ServerStoredData::instance()->getBoolForKey(tutorialKey, false))
    {
        showTutorial();
        ServerStoredData::instance()->setBoolForKey(tutorialKey, true);
    }
    return true;
}

/// Another picture begins with an empty editor.
void CScreenShotEditorLayer::removeEditorPanel()
{
    // Nothing to clear before the first picture.
    if (!m_panel)
        return;
    m_panel->removeFromParent();
    // The mask is a child of the layer and not of the panel, so it does not go with it.
    if (getMask())
        getMask()->removeFromParent();
    // Empties the recorder, or the undo button could reach steps that belong to the old picture.
    while (m_recorder.canUndo())
        m_recorder.undo(true);
    m_drawing = nullptr;
    // The strip lay in the old panel. Null makes switchMode build another in the new one.
    m_strip = nullptr;
    m_isDrawn = m_isChanged = false;
    m_editor.setMode(CScreenShotEditor::EditModeNone);
}

void CScreenShotEditorLayer::addCapturePic()
{
    Node* const canvas = m_nodes.get("canvasNode");
    const Size room = canvas->getContentSize();
    Sprite* const picture = makePictureSprite();
    const Size size = picture->getContentSize();
    // The smaller ratio keeps the whole picture inside the canvas. A picture of 1200 x 600 in a
    // room of 600 x 400 gives 0.5 and 0.67, so it is shown at 600 x 300.
    picture->setScale(std::min(room.width / size.width, room.height / size.height));
    picture->setPosition(room.width / 2, room.height / 2);
    canvas->addChild(picture);
    m_picture = picture;
    m_edits = Node::create();
    // The unscaled size, so edits are placed in the picture's own points and shrink or grow with
    // it.
    m_edits->setContentSize(size);
    picture->addChild(m_edits);
}

void CScreenShotEditorLayer::initScreenshotEditor()
{
    // Created before the early return, because switchMode walks through it without a test for
    // null.
    m_placed = engine::Array::create();
    const Size size = m_picture->getContentSize();
    m_drawing = engine::RenderTexture::create(static_cast<int>(size.width), static_cast<int>(size.height));
    // The brush is not fetched either then. Code that uses the surface or the brush in later steps
    // tests for null.
    if (!m_drawing)
        return;
    // The surface is centred on its position, so half the size makes it cover the picture exactly:
    // 640 x 480 goes to 320, 240.
    m_drawing->setPosition(size.width / 2, size.height / 2);
    m_edits->addChild(m_drawing);
    m_brush = getApp()->getTextureManager()->spriteWithFrameNameSafe("brush.png");
}

CColorSelector* CScreenShotEditorLayer::addColorSelector(const char* thumb, const char* track)
{
    auto* const background = m_nodes.get<Sprite>(track);
    Node* const home = background ? background->getParent() : nullptr;
    CColorSelector* const selector =
        home ? CColorSelector::createWithSprites(m_nodes.get<Sprite>(thumb), background) : nullptr;
    // Null when the layout has no such track or the selector could not be made. chooseColor and
    // show accept that.
    if (!selector)
        return nullptr;
    // The track's parent owns the selector, and the members of this class hold only weak
    // references to it.
    home->addChild(selector);
    selector->setColors({std::begin(palette), std::end(palette)});
    // Added after the colours are set. A change reported earlier would be taken for the brush, as
    // m_textColors is assigned only when this method has returned.
    selector->addTarget({this, &CScreenShotEditorLayer::onColorSelectorValueChanged}, engine::ValueChanged);
    return selector;
}

void CScreenShotEditorLayer::closeEditor()
{
    // Touches stop before the closing timeline starts, so the player cannot go on editing while it
    // runs.
    stopTouches(this);
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("close");
    else
        close();
}

void CScreenShotEditorLayer::completedAnimationSequenceNamed(const char* name)
{
    // Second half of closeEditor. The end of another timeline, such as anim1, changes nothing.
    if (std::string_view(name) == "close")
        close();
}

void CScreenShotEditorLayer::showTutorial()
{
    showSlides("Guide_Screenshot_Editor.ccbi");
}

// Its buttons

void CScreenShotEditorLayer::onClickMenuItem(engine::Object* sender)
{
    auto* const button = dynamic_cast<Node*>(sender);
    if (!button)
        return;
    playClick();
    const auto track = [](const char* event) { getApp()->getTrackingService()->fire(event, 1); };
    switch (const int tag = button->getTag())
    {
    // These two belong to the photo screen, so they take the same way through press as there.
    case ButtonCamera:
    case ButtonSwitchHud:
        return press(tag);
    case ButtonClose:
        return closeEditor();
    case ButtonSave:
        saveImage();
        // saveImage returns nothing, so the event counts the request and not its success.
        return track("screenshot_saved");
    case ButtonShare:
        regenerateImage();
        return track("screenshot_shared");
    case ButtonEmojiTool:
        return switchMode(CScreenShotEditor::EditModeEmoji);
    case ButtonDrawTool:
        return switchMode(CScreenShotEditor::EditModeDraw);
    case ButtonTextTool:
        return switchMode(CScreenShotEditor::EditModeText);
    case ButtonSmallBrush:
    case ButtonMiddleBrush:
    case ButtonBigBrush:
        return selectBrush(button);
    case ButtonSmallFont:
    case ButtonMiddleFont:
    case ButtonBigFont:
        return selectFont(button);
    case ButtonPreviousPage:
        // There is no pager until the emoji tool has been opened once. Both branches are void so
        // that the case can return in one line.
        return m_pager ? m_pager->scrollToPreviousPage() : void();
    case ButtonNextPage:
        return m_pager ? m_pager->scrollToNextPage() : void();
    case ButtonUndo:
        return undo();
    case ButtonErase:
        return askToErase();
    case ButtonOpenPreview:
        return showFullScreenLayer();
    case ButtonClosePreview:
        return closeFullScreenLayer();
    case ButtonHelp:
        return showTutorial();
    default:
        return;
    }
}

void CScreenShotEditorLayer::switchMode(int mode)
{
    // Pressing the current tool again changes nothing and does not end the typing.
    if (mode == m_editor.getMode())
        return;
    m_editor.setMode(static_cast<CScreenShotEditor::EditMode>(mode));
    const auto* const chosen =
        std::find_if(std::begin(tools), std::end(tools), [mode](const Tool& tool) { return tool.mode == mode; });
    // A mode without a row, such as EditModeNone, is stored but leaves the panels as they were.
    if (chosen == std::end(tools))
        return;
    endTyping();
    const Node* const button = m_nodes.get(chosen->button);
    Node* const indicator = m_nodes.get("sprtSelected");
    if (button && indicator)
        indicator->setPositionX(button->getPositionX());
    // The search and this loop run over the same array, so comparing addresses finds the chosen
    // row.
    for (const Tool& tool : tools)
        show(m_nodes.get(tool.panel), &tool == chosen);
    show(m_brushColors, mode == CScreenShotEditor::EditModeDraw);
    show(m_textColors, mode == CScreenShotEditor::EditModeText);

    const bool picksEmoji = mode == CScreenShotEditor::EditModeEmoji;
    if (picksEmoji && !m_strip)
        buildEmojiStrip();
    // Tested again because buildEmojiStrip leaves it null when the layout has no container.
    if (m_strip)
        m_strip->setVisible(picksEmoji);
    // A label's keyboard opens at a tap only while the player writes.
    for (engine::Object* const node : *m_placed)
        if (auto* const label = dynamic_cast<CDelegatableTextField*>(node))
            label->setTouchShowKeyboard(mode == CScreenShotEditor::EditModeText);
}

void CScreenShotEditorLayer::selectBrush(Node* button)
{
    const unsigned size = choose(m_nodes, brushButtons, button);
    // Also catches a null button, which is used without a test below.
    if (!size)
        return;
    // The brush becomes as high as its button: a button of 24 and a brush image of 48 give a scale
    // of 0.5.
    if (m_brush)
        m_brush->setScale(button->getContentSize().height / m_brush->getContentSize().height);
    m_editor.setBrushSize(size);
    // Saved at once, so the choice lasts even if the editor is never closed properly. All four
    // choices are written.
    m_editor.saveUserData();
}

void CScreenShotEditorLayer::selectFont(Node* button)
{
    const unsigned size = choose(m_nodes, fontButtons, button);
    if (!size)
        return;
    // Labels already on the picture are not touched here.
    m_editor.setFontSize(size);
    m_editor.saveUserData();
}

void CScreenShotEditorLayer::onColorSelectorValueChanged(engine::Object* sender, unsigned)
{
    const auto* const selector = dynamic_cast<CColorSelector*>(sender);
    if (!selector)
        return;
    const engine::Color3B color = selector->getSelectedColor();
    // A sender that is not the text selector is treated as the brush's, so a third selector would
    // need its own branch.
    if (selector == m_textColors)
    {
        tint(m_nodes, {"sliderThumb2", "color2"}, color);
        m_editor.setTextColor(color.r, color.g, color.b);
    }
    else
    {
        tint(m_nodes, {"sliderThumb1", "color1"}, color);
        // The brush is a tinted sprite, so its colour must follow along with the two marks in the
        // panel.
        if (m_brush)
            m_brush->setColor(color);
        m_editor.setBrushColor(color.r, color.g, color.b);
    }
    m_editor.saveUserData();
}

void CScreenShotEditorLayer::undo()
{
    endTyping();
    // The undone step may take away the very node under the finger, so the touch lets go of it
    // first.
    m_touched = nullptr;
    m_recorder.undo(true);
    deselectNode();
    // Set even if there was nothing to undo, which at worst has the picture composed once more.
    m_isChanged = true;
}

void CScreenShotEditorLayer::askToErase()
{
    // Stickers and labels do not count, because erasing clears the drawing alone.
    if (m_isDrawn)
        QMAlertWindow::Show(eraseAlert, Zentik::localized("screenshot_editor_erase_warning"), this,
                            Zentik::localized("OK"), Zentik::localized("CANCLE"));
}

void CScreenShotEditorLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Any OK is taken as consent to erase, without a look at which window asked. The surface is
    // tested because the answer comes later than the question.
    if (index != AlertButtonOk || !m_drawing)
        return;
    // Zero alpha makes the surface transparent, so the picture below shows again. No step is
    // recorded for this.
    m_drawing->clear(0, 0, 0, 0);
    m_isDrawn = false;
    m_isChanged = true;
}

// The emoji to choose from

void CScreenShotEditorLayer::buildEmojiStrip()
{
    // The range from 6 to 15 makes ten emoji, which fill the two pages of five. Change these four
    // numbers together.
    constexpr int firstEmoji = 6;
    constexpr int lastEmoji = 15;
    constexpr int pages = 2;
    constexpr int onPage = 5;
    constexpr float speed = 1800;
    constexpr float emojiScale = 0.3f;
    constexpr float gap = 0.8f; ///< in widths of an emoji
    // m_strip stays null without a container, and the next switch to the emoji tool tries again.
    Node* const container = m_nodes.get("emotionContainer");
    if (!container)
        return;
    m_strip = engine::ScrollView::create(container->getContentSize());
    m_strip->setDirection(engine::ScrollDirection::Horizontal);
    m_strip->setDelegate(this);
    container->addChild(m_strip);
    m_pager = std::make_unique<CScrollViewPager>(m_strip, pages, onPage, speed);
    m_emoji.clear();
    for (int i = firstEmoji; i <= lastEmoji; ++i)
    {
        char name[32];
        // Pads to two digits, so 6 gives ScreenshotEditor_panel06.png. That is 28 characters and
        // the closing zero, within the 32 of the buffer.
        std::snprintf(name, sizeof(name), "ScreenshotEditor_panel%02d.png", i);
        engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name);
        // A frame that is not found goes neither into the pager nor into m_emoji, so the index of
        // an item still fits its name.
        if (!frame)
            continue;
        Sprite* const emoji = Sprite::create(frame);
        emoji->setAnchorPoint({});
        emoji->setScale(emojiScale);
        // The first emoji sets the width for the whole strip, before any item is added. An image
        // 200 wide gives 0.3 * 200 = 60 and a gap of 0.8 * 60 = 48.
        if (m_emoji.empty())
        {
            m_emojiWidth = emojiScale * emoji->getContentSize().width;
            m_pager->setItemInfo(m_emojiWidth, gap * m_emojiWidth);
        }
        m_pager->addPageItem(emoji);
        m_emoji.emplace_back(name);
    }
}

void CScreenShotEditorLayer::scrollViewTouchBegan(const engine::Point& point)
{
    constexpr float longPress = 0.3f;
    // Drops a timer that is still running, so each touch gets its full 0.3 seconds.
    unschedule({this, &CScreenShotEditorLayer::onLongPressed});
    schedule({this, &CScreenShotEditorLayer::onLongPressed}, longPress);
    // The timer passes no point, so onLongPressed looks up the emoji with this one.
    m_stripTouch = point;
    m_pager->onTouchBegan(point);
}

void CScreenShotEditorLayer::scrollViewTouchEnd(const engine::Point& point)
{
    // A finger lifted in time cancels the long press, and the touch is left to the pager.
    unschedule({this, &CScreenShotEditorLayer::onLongPressed});
    // Undoes the lock that onLongPressed may have set.
    m_strip->setIsLocked(false);
    m_pager->onTouchEnd(point);
}

/// An emoji leaves the strip, which stays in its place meanwhile.
void CScreenShotEditorLayer::onLongPressed(float)
{
    constexpr float floatingScale = 0.618f;
    constexpr uint8_t floatingOpacity = 128;
    // The timer would repeat, and one touch must lift only one emoji.
    unschedule({this, &CScreenShotEditorLayer::onLongPressed});
    const int index = m_pager->getTouchedItemIndex(m_stripTouch);
    // The touch may lie beside the emoji, or the finger may have scrolled the strip, and then
    // nothing is lifted.
    if (index < 0 || index >= static_cast<int>(m_emoji.size()) || m_strip->isScrollXMoved())
        return;
    // A new sprite from the stored name, so the one in the strip stays where it is.
    Sprite* const emoji = Sprite::createWithFrameName(m_emoji[static_cast<size_t>(index)]);
    const float away = 0.1f * m_emojiWidth;
    emoji->setScale(floatingScale);
    emoji->setOpacity(floatingOpacity);
    // Moved right and up by a tenth of an emoji, so a width of 60 gives 6 points. The point is
    // converted because the sprite joins the layer and not the strip.
    emoji->setPosition(convertToNodeSpace(m_stripTouch) + engine::Point(away, away));
    addChild(emoji, 1);
    m_floating = emoji;
    // Keeps the strip still while the finger moves the emoji. scrollViewTouchEnd releases it.
    m_strip->setIsLocked(true);
}
