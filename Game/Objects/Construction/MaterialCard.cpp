/*
 * Builds a card from a background sprite and the children put on it: icon tile, name, count or
 * note, mark, and a menu of buttons. Places are fractions of the background's size, so the parts
 * keep their arrangement on a custom picture too. create has to come first, because the writing
 * and button methods work on the nodes it stores. Texts are replaced by tag, and a count that
 * reaches what is required adds the mark by itself.
 */
#include "Game/Objects/Construction/MaterialCard.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Tags of the background's children. The buttons hang in the menu under tags that the caller
// chooses, so those may repeat these numbers.
enum Tag
{
    // Shared by the count and the note, so either one replaces the other.
    TagCount = 1,
    TagMenu = 2,
    TagName = 3,
    TagDone = 4
};

// Places, as parts of the card.
constexpr Point iconPlace{0.5f, 0.6f};
constexpr Point namePlace{0.5f, 0.88f};
constexpr Point countPlace{0.5f, 0.31f};
constexpr Point donePlace{0.5f, 0.12f};
// Two buttons centred at 0.25 and 0.75 of the width, each at most 0.42 wide, end at 0.46 and begin
// at 0.54, so a pair doesn't touch.
constexpr float widestButton = 0.42f;

Point partOf(MaterialCard::Place place)
{
    switch (place)
    {
    case MaterialCard::Place::Left:
        return {0.25f, 0.1f};
    case MaterialCard::Place::Right:
        return {0.75f, 0.1f};
    case MaterialCard::Place::BesideIcon:
        return {0.2f, 0.5f};
    // Middle. At full width such a button spans 0.29 to 0.71 and would overlap Left and Right.
    default:
        return {0.5f, 0.1f};
    }
}

Point scale(const Point& part, const Size& size)
{
    return {part.x * size.width, part.y * size.height};
}
}

void MaterialCard::create(engine::Node* parent, const std::string& picture)
{
    // An image that is available but can't be made into a sprite also ends up with the usual
    // background.
    Sprite* background = QMUtils::isImageResourceAvailable(picture) ? Sprite::create(picture) : nullptr;
    if (!background)
        background = getApp()->getTextureManager()->spriteWithFrameNameSafe("panel_Whitebackplane.png");
    parent->addChild(background);
    m_background = background;

    const float side = adjusted(35);
    engine::NineSliceSprite* const tile = makeNineSlice("window_card.png");
    tile->setContentSize({1.25f * side, 1.25f * side});
    tile->setPosition(scale(iconPlace, background->getContentSize()));
    background->addChild(tile);
    IconNode* const icon = IconNode::create({side, side});
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(scale(iconPlace, background->getContentSize()));
    background->addChild(icon);
    m_icon = icon;

    engine::Menu* const menu = engine::Menu::create();
    // At the background's origin, so that move can place buttons in the background's own
    // coordinates.
    menu->setPosition(0, 0);
    background->addChild(menu, 1, TagMenu);
    m_menu = menu;
}

void MaterialCard::writeName(const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    const Size& size = m_background->getContentSize();
    m_background->removeChildByTag(TagName);
    engine::Label* const label = addCaption(m_background, text, font, scale(namePlace, size), 0.92f * size.width);
    if (label)
        label->setTag(TagName);
}

// With 5 of 3 the card says "3 / 3" and gets the mark, with 1 of 3 it says "1 / 3". A lower count
// later on doesn't take the mark away.
void MaterialCard::writeCount(int obtained, int required)
{
    writeNote(std::to_string(std::min(obtained, required)) + " / " + std::to_string(required));
    if (obtained >= required)
        markDone();
}

void MaterialCard::markDone()
{
    // writeCount comes here each time the count is complete; one mark is enough.
    if (m_background->childByTag(TagDone))
        return;
    Sprite* const mark = makeSprite("icon_greenri.png");
    mark->setScale(adjusted(18) / mark->getContentSize().height);
    mark->setPosition(scale(donePlace, m_background->getContentSize()));
    m_background->addChild(mark, 1, TagDone);
}

void MaterialCard::writeNote(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    m_background->removeChildByTag(TagCount);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(scale(countPlace, m_background->getContentSize()));
    m_background->addChild(label, 1, TagCount);
}

MenuItemLabelImage* MaterialCard::addButton(const char* frame, const char* caption, Place place, int tag,
                                            const engine::MenuHandler& handler)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(12);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(caption, font.fontFile, static_cast<float>(font.size),
                                   getApp()->getTextureManager()->spriteWithFrameNameSafe(frame), nullptr, handler);
    const float room = widestButton * m_background->getContentSize().width;
    // Shrinks but never enlarges: on a card 200 wide the room is 84, so a button of 120 gets the
    // scale 0.7 and one of 60 keeps 1.
    button->setScale(std::min(1.0f, room / button->getContentSize().width));
    move(button, place);
    m_menu->addChild(button, 0, tag);
    return button;
}

MenuItemLabelImage* MaterialCard::getButton(int tag) const
{
    return m_menu ? dynamic_cast<MenuItemLabelImage*>(m_menu->childByTag(tag)) : nullptr;
}

void MaterialCard::move(MenuItemLabelImage* button, Place place) const
{
    button->setPosition(scale(partOf(place), m_background->getContentSize()));
}

void MaterialCard::changePicture(MenuItemLabelImage* button, const char* frame)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // One sprite for each state, as a node can't hang in two places. The scale from addButton
    // stays as it is.
    button->setNormalImage(textures->spriteWithFrameNameSafe(frame));
    button->setSelectedImage(textures->spriteWithFrameNameSafe(frame));
    button->updateSelectedFrame(true);
}

void MaterialCard::hideMenu()
{
    // Only hidden: getButton still finds the buttons.
    if (m_menu)
        m_menu->setVisible(false);
}

void floatFromButton(engine::Node* button, const std::string& text, engine::Node* over)
{
    // The middle of the button's upper edge, in world coordinates because the other node may lie
    // elsewhere in the tree.
    const Size& size = button->getContentSize();
    QMAnimation::flyRewards(text, button->convertToWorldSpace({size.width / 2, size.height}), over);
}
