/*
 * Builds the parts of a shop cell on a copy of the window's template. addCellBody comes first: it
 * hides all direct children of the copy, and the caller then shows those it needs by tag. The
 * other functions add texts, a button or the lock to that body and place them relative to its size
 * or to its tagged parts. Parts that a layout may lack are looked up by tag, and their absence
 * ends the function early.
 */
#include "Game/Goods/Shop/CellParts.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
CFontManager* fonts()
{
    return CFontManager::shareFontManager();
}
}

Node* addCellBody(Node* cell, Node* cellTemplate, std::array<engine::Point, 4>& places)
{
    Node* const body = cellTemplate ? MObjectUtils::copyCCNode(cellTemplate) : nullptr;
    if (!body)
        return nullptr;
    // Reads the tags 51 to 54. A place that the template lacks keeps the value the caller put in.
    for (size_t i = 0; i < places.size(); ++i)
        if (const Node* const place = body->childByTag(CellFirstPlace + static_cast<int>(i)))
            places[i] = place->getPosition();
    for (engine::Object* const part : *body->getChildren())
        static_cast<Node*>(part)->setVisible(false);
    body->setVisible(true);
    body->setAnchorPoint({0, 1}); // the list has its cells on the upper edge of their places
    body->setPosition(0, 0);
    cell->setContentSize(body->getContentSize());
    cell->addChild(body);
    return body;
}

Label* addCellText(Node* body, const std::string& text, const CFontManager::fontConfig& font,
                   const engine::Point& place, const Size& box)
{
    // In a body of 200 by 300, the place {0.5, 0.87} is the point (100, 261), and the box {0.9,
    // 0.12} is 180 by 36.
    const Size& size = body->getContentSize();
    Label* const label = makeCaption(text, font, {size.width * box.width, size.height * box.height});
    label->setPosition(size.width * place.x, size.height * place.y);
    body->addChild(label);
    return label;
}

void addItemName(Node* body, const std::string& name)
{
    constexpr int fontSize = 9;
    constexpr size_t lineLength = 16;
    const CFontManager::fontConfig font = fonts()->getItemNameFont(fontSize);
    const std::vector<std::string> lines = GameUtil::split(GameUtil::getWrapedUTF8String(name, 2, lineLength), '\n');
    // A short name is written whole and in a higher box. The two lines of a long one stand at 0.92
    // and 0.83, on either side of about the same height.
    if (lines.size() < 2)
    {
        addCellText(body, name, font, {0.5f, 0.87f}, {0.9f, 0.12f});
        return;
    }
    addCellText(body, lines[0], font, {0.5f, 0.92f}, {0.9f, 0.1f});
    addCellText(body, lines[1], font, {0.5f, 0.83f}, {0.9f, 0.1f});
}

Label* addOwnedCount(Node* body, int count)
{
    const Node* const frame = body->childByTag(CellIconFrame);
    if (!frame || count < 1)
        return nullptr;
    constexpr int fontSize = 9;
    constexpr float gap = 2;
    constexpr engine::Color3B darkGreen{0, 102, 0};
    CFontManager::fontConfig font = fonts()->getItemNameFont(fontSize);
    font.color = darkGreen;
    // The place given here is provisional, as addCellText needs one; the label moves below the
    // frame afterwards.
    Label* const label =
        addCellText(body, getApp()->getLocalizationManager()->getStringWithInt("kitchen_product_number_in_barn", count),
                    font, {0.5f, 0.5f}, {0.9f, 0.12f});
    // With the anchor on its upper edge the text hangs down from the frame, whatever its height.
    // The bounding box gives the frame's lower edge regardless of the frame's own anchor.
    label->setAnchorPoint({0.5f, 1});
    label->setPosition(frame->getPosition().x, frame->getBoundingBox().origin.y - adjusted(gap));
    return label;
}

void flyToGiftBox(engine::Sprite* icon, engine::CallFunction* arrived)
{
    constexpr int giftBox = 3;
    Node* const parent = icon ? icon->getParent() : nullptr;
    // Nothing flies from an icon that is in no cell, and arrived is then not passed on.
    if (!parent)
        return;
    // The copy starts exactly over the icon, which itself stays in the cell. The effect gets the
    // same point in world coordinates, as it doesn't share the icon's parent.
    engine::Sprite* const copy = engine::Sprite::create(icon->getDisplayFrame());
    copy->setPosition(icon->getPosition());
    copy->setScale(icon->getScale());
    parent->addChild(copy);
    FlyExplosion::create(parent->convertToWorldSpace(icon->getPosition()))->fly(copy, giftBox, arrived);
}

Node* showCellLock(Node* body)
{
    constexpr int aboveAll = 999999;
    Node* const lock = body->childByTag(CellLock);
    if (!lock)
        return nullptr;
    lock->setVisible(true);
    // Without this, texts and buttons added to the body later would be drawn over the lock.
    lock->setZOrder(aboveAll);
    // Null also when the lock is shown but has no child with this tag.
    return lock->childByTag(1);
}

MenuItemLabelImage* addBuyButton(Node* body, const BuyButtonFace& face, const engine::MenuHandler& handler)
{
    constexpr int fontSize = 13;
    const CFontManager::fontConfig font = fonts()->getButtonFont(fontSize);
    // The button's own label stays empty. The text is a separate caption, so that it can be fitted
    // into the width that the icon leaves.
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create("", font.fontFile, static_cast<float>(font.size), makeSprite(face.picture),
                                   makeSprite(face.picture), makeSprite("button_gray3.png"), handler);
    engine::Menu* const menu = engine::Menu::create();
    // The button sits at the menu's origin, so this alone decides where it appears.
    menu->setPosition(adjusted(41), adjusted(12));
    button->setPosition(0, 0);
    menu->addChild(button);
    body->addChild(menu);

    const Size& size = button->getContentSize();
    float left = 0;
    if (face.icon)
    {
        engine::Sprite* const icon = makeSprite(face.icon);
        icon->setScale(face.iconScale);
        icon->setPosition(size.width * 0.17f, size.height * 0.53f);
        button->addChild(icon);
        left = icon->getContentSize().width * face.iconScale;
    }
    // On a button 100 wide with an icon 20 wide, the text gets (100 - 20) * 0.9 = 72 and its
    // middle is at 60. Without an icon it gets 90, with its middle at 50.
    Label* const text = makeCaption(face.text, font, {(size.width - left) * 0.9f, size.height * 0.9f});
    text->setPosition((left + size.width) / 2, size.height * 0.53f);
    button->addChild(text);
    button->setEnabled(face.isEnabled);
    return button;
}
