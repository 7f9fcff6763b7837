/*
 * Handles touches on the picture being edited, the strokes, stickers and labels put on it, and the
 * composing of all that into one image. A touch may pick or create a node, its moves drag that
 * node, a floating emoji or the brush, and its end drops the emoji. Placed nodes are listed in
 * m_placed and hang under m_edits, and each placing is recorded as a command that can be undone.
 * regenerateImage draws the picture with m_edits into m_image, for saving and for the full screen
 * preview.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Photos/CCommand.h"
#include "Game/Photos/CScreenShotEditorLayer.h"
#include "Game/Photos/CScrollViewPager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

// What the player does on the picture, and the picture with all of it.

namespace
{
// Shared by the opening and the closing of the preview, so that both take the same time.
constexpr float previewSeconds = 0.25f;
constexpr int previewOrder = 5;

/// Where the node shows, in the world.
engine::Rect getPlaceInWorld(const Node& node)
{
    return node.getNodeToWorldTransform().apply(engine::Rect({}, node.getContentSize()));
}
}

// Touches

bool CScreenShotEditorLayer::isInPicture(const Point& point) const
{
    // The point has to be in the picture's own space, which starts at 0, 0 however the picture is
    // placed or scaled.
    return engine::Rect({}, m_picture->getContentSize()).contains(point);
}

bool CScreenShotEditorLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Outside editing the base class handles the touch, here and in the other three touch methods.
    if (!isEditing())
        return PhotoLayer::ccTouchBegan(touch, event);
    const Point point = m_picture->convertTouchToNodeSpace(touch);
    if (!isInPicture(point))
        return true;
    const bool writes = m_editor.getMode() == CScreenShotEditor::EditModeText;
    // In draw mode no node is picked, so a stroke can pass over stickers and labels without
    // dragging them.
    m_touched = m_editor.getMode() == CScreenShotEditor::EditModeDraw ? nullptr : findNode(point);
    // The first tap beside a label only ends the work on it.
    if (!m_touched && writes && !m_selected)
        m_touched = addLabel(point);
    // A touch on the node already selected leaves keyboard and frame alone, and the moves that
    // follow drag it.
    if (m_touched && m_touched.get() == m_selected.get())
        return true;
    // A new label is made only while nothing is selected, so this never closes the keyboard that
    // addLabel has just opened. With a label selected, a tap on an empty spot ends up here and
    // deselects it, and the next tap makes a new one.
    if (m_selected)
        endTyping();
    if (m_touched)
        selectNode(m_touched);
    else
        deselectNode();
    return true;
}

void CScreenShotEditorLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    if (!isEditing())
        return PhotoLayer::ccTouchMoved(touch, event);
    const Point point = m_picture->convertTouchToNodeSpace(touch);
    // A held node goes first, then a floating emoji, and the brush paints only when there is
    // neither.
    if (m_touched)
    {
        // The anchor jumps to the finger, then adjustNodePos pushes the node back into the
        // picture, so the frame can be set only after both. The point is in the space of m_picture
        // but the node's parent is m_edits, so the two spaces have to coincide.
        m_touched->setPosition(point);
        adjustNodePos(m_touched);
        frameNode(*m_touched);
        if (auto* const label = dynamic_cast<CDelegatableTextField*>(m_touched.get()))
            label->markUnadjusted();
    }
    else if (m_floating)
        m_floating->setPosition(convertTouchToNodeSpace(touch));
    else if (m_editor.getMode() == CScreenShotEditor::EditModeDraw)
        paint(m_picture->convertToNodeSpace(touch->getPreviousLocation()), point);
}

void CScreenShotEditorLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (!isEditing())
        return PhotoLayer::ccTouchEnded(touch, event);
    // Only the drag ends here; the node stays selected.
    m_touched = nullptr;
    // Held in a Ref, because leaving this layer may drop the last other reference before addEmoji
    // gives the emoji a new parent.
    if (const engine::Ref<Sprite> emoji = m_floating.get())
    {
        emoji->removeFromParent();
        m_floating = nullptr;
        // While floating, the position was in this layer's space, so it goes through world space
        // into the picture's.
        emoji->setPosition(m_picture->convertToNodeSpace(convertToWorldSpace(emoji->getPosition())));
        // An emoji let go beside the picture is not placed, and no command is recorded for it.
        if (isInPicture(emoji->getPosition()))
            addEmoji(emoji);
    }
    if (m_strip)
        m_strip->setIsLocked(false);
}

void CScreenShotEditorLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    if (!isEditing())
        return PhotoLayer::ccTouchCancelled(touch, event);
    // A long press still being waited for must not fire once the touch is gone.
    unschedule({this, &CScreenShotEditorLayer::onLongPressed});
    m_touched = nullptr;
    if (m_floating)
        m_floating->removeFromParent();
    if (!m_strip)
        return;
    m_strip->setIsLocked(false);
    // Makes the pager settle on a whole page, since no end will follow for this touch.
    m_pager->onTouchCancelled(touch->getLocation());
}

// Drawing

void CScreenShotEditorLayer::paint(const Point& from, const Point& to)
{
    // Stamps the brush one point apart, from the new position back towards the old one. For a way
    // of 3 points the stamps lie at 0, 1/3 and 2/3 of it, and the far end is left to the previous
    // move, which began its stamps there. With a length of 0 the loop does not run, so nothing is
    // divided by zero.
    if (!m_drawing || !m_brush)
        return;
    const Point way = from - to;
    const float length = way.length();
    m_drawing->begin();
    for (float i = 0; i < length; ++i)
    {
        m_brush->setPosition(to + way * (i / length));
        m_brush->visit();
    }
    m_drawing->end();
    // regenerateImage clears only m_isChanged, while m_isDrawn goes on telling that there are
    // strokes.
    m_isDrawn = m_isChanged = true;
}

// Stickers and labels

void CScreenShotEditorLayer::place(Node* node)
{
    // The position must be set before this call, as adjustNodePos corrects it. The command also
    // gets m_placed, and removeAddNodeCmd relies on its undo to take the node out again.
    m_edits->addChild(node);
    m_placed->addObject(node);
    adjustNodePos(node);
    m_recorder.addCommand(new CCmdAddNode(node, m_placed));
    m_isChanged = true;
}

void CScreenShotEditorLayer::addEmoji(Sprite* sticker)
{
    // Ends the look the emoji had while floating. The scale must be set before place, because
    // adjustNodePos measures the node with it.
    sticker->setOpacity(255);
    sticker->setScale(1);
    place(sticker);
}

CDelegatableTextField* CScreenShotEditorLayer::addLabel(const Point& point)
{
    constexpr Size box(100, 30);
    constexpr int longestText = 128;
    // Closes the keyboards of the older labels before the new one joins m_placed, which endTyping
    // walks as a whole.
    endTyping();
    const char* const key = "screenshot_editor_text_placeholder";
    const char* const text = Zentik::localized(key);
    const float fontSize = getApp()->getGraphicsContext()->adjustedFontSize(static_cast<float>(m_editor.getFontSize()));
    // A text that is not translated shows by coming back as its own key, and then the English
    // words are used.
    CDelegatableTextField* const label = CDelegatableTextField::textFieldWithPlaceHolder(
        std::string_view(text) == key ? "Input text here" : text, box,
        static_cast<int>(engine::HorizontalAlignment::Center),
        CFontManager::shareFontManager()->getBodyTextFont(false).fontFile, fontSize, longestText, false, 0, true);
    label->selectText();
    engine::Color3B color;
    CScreenShotEditor::integerToRGB(m_editor.getTextColor(), color.r, color.g, color.b);
    setLetterColor(*label, color);
    label->setPosition(point);
    place(label);
    // Set once the label is listed and before the keyboard opens, so that the layer hears of the
    // typing from its start.
    label->setTextDelegate(this);
    label->showKeyboard();
    return label;
}

/// Closes the keyboard. A label without a text goes soon afterwards.
void CScreenShotEditorLayer::endTyping()
{
    if (!m_placed)
        return;
    for (engine::Object* const node : *m_placed)
        if (auto* const label = dynamic_cast<CDelegatableTextField*>(node))
            label->closeIME();
}

void CScreenShotEditorLayer::onTextChanged(CDelegatableTextField* field, const char*, int)
{
    // Typing can go on in a label that is not selected, and the frame must not jump to it.
    if (field == m_selected.get())
        frameNode(*field);
}

void CScreenShotEditorLayer::onTextFieldMoveEnd(CDelegatableTextField* field)
{
    if (field != m_selected.get())
        return;
    adjustNodePos(field);
    frameNode(*field);
}

void CScreenShotEditorLayer::onIMEClosed(CDelegatableTextField*, bool textIsEmpty, bool)
{
    // Removed a little later, because the label is still in the middle of its own call here. The
    // label is not passed on, so onDeleteNode looks through all placed ones for those without a
    // text.
    if (textIsEmpty)
        scheduleOnce({this, &CScreenShotEditorLayer::onDeleteNode}, 0.1f);
}

void CScreenShotEditorLayer::onDeleteNode(float)
{
    const engine::Ref<engine::Array> placed = m_placed;
    for (engine::Object* const node : *placed)
    {
        auto* const label = dynamic_cast<CDelegatableTextField*>(node);
        // A label with its keyboard open is spared, as it may be new and not typed in yet.
        if (!label || !label->getInput().empty() || label->isIMEShowing())
            continue;
        // Otherwise frame and handle would stay around a label that has gone.
        if (label == m_selected.get())
            deselectNode();
        removeAddNodeCmd(label);
    }
}

// Takes a node off by undoing the command that placed it, and drops that command so that it cannot
// be undone a second time. Once out of the recorder the command belongs to this method, which
// deletes it and leaves the loop at once. The cast holds because getCommands is asked for this
// type alone.
void CScreenShotEditorLayer::removeAddNodeCmd(Node* node)
{
    for (CCommand* const command : m_recorder.getCommands(CCmdAddNode::type))
        if (static_cast<CCmdAddNode*>(command)->getNode() == node)
        {
            command->undo();
            m_recorder.removeCommand(command);
            delete command;
            return;
        }
}

Node* CScreenShotEditorLayer::findNode(const Point& point)
{
    // Where nodes overlap, the first one in m_placed wins; the z-order plays no part.
    for (engine::Object* const object : *m_placed)
        if (auto* const node = static_cast<Node*>(object); node->getBoundingBox().contains(point))
            return node;
    return nullptr;
}

// Moves a node so that it lies within the picture, reckoning with its lower left corner and then
// adding the anchor again. In a picture 300 wide, a sticker 50 wide with its anchor in the middle
// and x at 10 has its corner at -15, which becomes 0, so x becomes 25. At x 290 the corner 265
// becomes 250, and x becomes 275.
void CScreenShotEditorLayer::adjustNodePos(Node* node)
{
    // The larger scale counts for both sides, so a node scaled unevenly is measured too large
    // rather than too small.
    const float scale = std::max(node->getScaleX(), node->getScaleY());
    const Size size(scale * node->getContentSize().width, scale * node->getContentSize().height);
    const Size room = m_picture->getContentSize();
    const Point anchor(size.width * node->getAnchorPoint().x, size.height * node->getAnchorPoint().y);
    const Point corner = node->getPosition() - anchor;
    // What is larger than the picture ends at its right or upper edge.
    node->setPosition(Point(std::min(std::max(corner.x, 0.0f), room.width - size.width),
                            std::min(std::max(corner.y, 0.0f), room.height - size.height)) +
                      anchor);
}

/// Brings it to the front, below its frame.
void CScreenShotEditorLayer::selectNode(Node* node)
{
    m_selected = node;
    // The step of 2 lifts each newly selected node above the one before. With 3 edits and
    // m_topOrder going from 4 to 6, the node gets 3 + 6 - 1 = 8, and the next one selected gets
    // 10.
    m_topOrder += 2;
    node->setZOrder(m_edits->getChildCount() + m_topOrder - 1);
    for (const char* const name : {"textFrame", "sprtMove"})
        if (Node* const mark = m_nodes.get(name))
        {
            mark->setVisible(true);
            mark->setZOrder(m_picture->getChildCount() + m_topOrder);
        }
    frameNode(*node);
}

void CScreenShotEditorLayer::frameNode(const Node& node)
{
    // The margin is for both sides together. A label of 100 by 30 at scale 1 gets a frame of 104
    // by 34, and the handle goes 52 to the right and 17 down, onto the lower right corner if the
    // anchor is in the middle.
    constexpr float margin = 4;
    const Size size(node.getContentSize().width * node.getScaleX() + margin,
                    node.getContentSize().height * node.getScaleY() + margin);
    if (Node* const frame = m_nodes.get("textFrame"))
    {
        frame->setContentSize(size);
        frame->setPosition(node.getPosition());
    }
    if (Node* const handle = m_nodes.get("sprtMove"))
        handle->setPosition(node.getPosition() + Point(size.width / 2, -size.height / 2));
}

void CScreenShotEditorLayer::deselectNode()
{
    // The node keeps its raised z-order, so what was selected last stays in front.
    m_selected = nullptr;
    for (const char* const mark : {"textFrame", "sprtMove"})
        if (Node* const node = m_nodes.get(mark))
            node->setVisible(false);
}

// The composed picture

void CScreenShotEditorLayer::saveImage()
{
    // Composed first, so that m_image holds the latest edits when the base class goes on.
    regenerateImage();
    PhotoLayer::saveImage();
}

void CScreenShotEditorLayer::regenerateImage()
{
    // Moving a node sets no flag, so as long as anything is placed the picture is composed anew
    // each time. m_placed has to exist whenever m_picture does.
    if (!m_picture || (!m_isDrawn && !m_isChanged && m_placed->count() == 0))
        return;
    endTyping();
    // A label that made room for the keyboard goes back at once, and not when that has gone.
    CDelegatableTextField::setFirstResponder(nullptr);
    // Called directly instead of waiting for the timer, or an empty label would still be drawn
    // into the image.
    onDeleteNode(0);
    m_isChanged = false;
    const Size window = engine::Director::instance()->getWindowSize();
    engine::RenderTexture* const canvas =
        engine::RenderTexture::create(static_cast<int>(window.width), static_cast<int>(window.height));
    // The base is the texture under pictureKey and not m_image, which may already contain earlier
    // edits.
    engine::Texture* const texture = engine::TextureCache::instance()->get(pictureKey);
    if (!canvas || !texture)
        return;

    // Drawn in its own size, each pixel stays as it was taken.
    texture->setAliased();
    Sprite* const whole = Sprite::create(texture);
    whole->setPosition(window.width / 2, window.height / 2);
    // The edits are only lent to this sprite for one drawing. They must go back to m_picture
    // afterwards, or they would vanish from the editor.
    whole->addChild(m_edits);
    canvas->begin();
    whole->visit();
    canvas->end();
    m_picture->addChild(m_edits);
    // The texture comes from the cache and is shared, so its filter has to be put back.
    texture->setAntiAliased();
    // newImage hands over a reference, which adopt takes without adding another.
    m_image = engine::Ref<engine::Image>::adopt(canvas->newImage());
}

void CScreenShotEditorLayer::showFullScreenLayer()
{
    if (!m_image || m_preview)
        return;
    regenerateImage();
    const Size window = engine::Director::instance()->getWindowSize();
    Node* const preview = Node::create();
    MaskLayer* const mask = MaskLayer::create();
    // The origin of the preview comes to lie in the middle of the window, so the mask starts half
    // a window to the left and below.
    mask->setPosition(-window.width / 2, -window.height / 2);
    preview->addChild(mask, -1);

    engine::TextureCache* const textures = engine::TextureCache::instance();
    // Removed first, so that an earlier preview under this key cannot show up instead of the new
    // image.
    textures->remove(previewKey);
    Sprite* const picture = Sprite::create(textures->add(m_image, previewKey));
    picture->setScale(window.width / picture->getContentSize().width);
    preview->addChild(picture);

    constexpr float edge = 20;
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(Point());
    preview->addChild(menu);
    m_previewClose = addPhotoButton(*menu, {this, &CScreenShotEditorLayer::onClickMenuItem}, ButtonClosePreview,
                                    "ScreenshotEditor_button24.png", "ScreenshotEditor_button24.png");
    const Size button = m_previewClose->getContentSize();
    // Measured from the middle of the window. With a window 480 wide and a button 40 wide, x is
    // 220 - 20 = 200, so a button anchored in its middle ends 20 before the window's edge at 240.
    m_previewClose->setPosition((window.width - button.width) / 2 - edge, (button.height - window.height) / 2 + edge);
    m_previewClose->setVisible(false);

    // It grows out of the picture in the editor.
    const engine::Rect from = getPlaceInWorld(*m_picture);
    preview->setPosition(convertToNodeSpace({from.midX(), from.midY()}));
    // At scale 1 the preview is as wide as the window, so a picture that shows 240 wide in a
    // window of 480 gives 0.5 and the two cover each other.
    preview->setScale(from.size.width / window.width);
    addChild(preview, previewOrder);
    m_preview = preview;
    preview->runAction(engine::Sequence::create(
        {engine::Parallel::create({engine::MoveTo::create(previewSeconds, {window.width / 2, window.height / 2}),
                                   engine::ScaleTo::create(previewSeconds, 1)}),
         engine::CallFunction::create({this, &CScreenShotEditorLayer::onEnterFullScreenAnimEnd})}));
}

void CScreenShotEditorLayer::onEnterFullScreenAnimEnd()
{
    if (m_previewClose)
        m_previewClose->setVisible(true);
}

void CScreenShotEditorLayer::closeFullScreenLayer()
{
    // A hidden close button means that the preview is still opening or already closing, and
    // neither may be interrupted.
    if (!m_preview || !m_previewClose || !m_previewClose->isVisible())
        return;
    m_previewClose->setVisible(false);
    const engine::Rect to = getPlaceInWorld(*m_picture);
    const float width = engine::Director::instance()->getWindowSize().width;
    m_preview->runAction(engine::Sequence::create(
        {engine::Parallel::create({engine::MoveTo::create(previewSeconds, convertToNodeSpace({to.midX(), to.midY()})),
                                   engine::ScaleTo::create(previewSeconds, to.size.width / width)}),
         engine::CallFunction::create({this, &CScreenShotEditorLayer::onExitFullScreenAnimEnd})}));
}

void CScreenShotEditorLayer::onExitFullScreenAnimEnd()
{
    // The sprite goes first, then the cache gives up the texture, which it would otherwise keep
    // after the preview.
    if (m_preview)
        m_preview->removeFromParent();
    engine::TextureCache::instance()->remove(previewKey);
}
