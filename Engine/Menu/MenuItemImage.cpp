/*
 * Turns frames and picture files into sprites and hands them to the image setters of the base
 * class, which decide what is shown. A frame that is set later goes through withFrame(), which
 * changes the present sprite in place or makes a new one.
 */
#include "Engine/Menu/MenuItemImage.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"

#include <algorithm>
#include <iterator>
#include <typeinfo>

namespace engine
{
namespace
{
Sprite* spriteOf(SpriteFrame* frame)
{
    return frame ? Sprite::create(frame) : nullptr;
}

/// A picture with the new frame: the one of that state where it can be, since it may have children.
Node* withFrame(const MenuItemSprite& item, Node* image, SpriteFrame* frame)
{
    const Node* const images[] = {item.getNormalImage(), item.getSelectedImage(), item.getDisabledImage()};
    auto* const sprite = dynamic_cast<Sprite*>(image);
    // Asks for the exact type: a picture of a class derived from Sprite is replaced, not given the
    // frame.
    const bool isPlain = sprite && typeid(*sprite) == typeid(Sprite);
    // One node may serve several states. If the normal and the selected picture are the same
    // sprite, the count is 2 and a change in place would alter both, so this state gets a sprite
    // of its own. A null frame clears the picture.
    if (!frame || !isPlain || std::count(std::begin(images), std::end(images), image) > 1)
        return spriteOf(frame);
    sprite->setDisplayFrame(frame);
    return sprite;
}

Sprite* spriteOf(const std::string& file)
{
    return file.empty() ? nullptr : Sprite::create(file);
}
}

MenuItemImage* MenuItemImage::create(SpriteFrame* normal, SpriteFrame* selected, SpriteFrame* disabled,
                                     MenuHandler handler)
{
    MenuItemImage* const item = new MenuItemImage;
    return autoreleased(item, item->initWithFrames(normal, selected, disabled, handler));
}

MenuItemImage* MenuItemImage::create(const std::string& normalFile, const std::string& selectedFile,
                                     const std::string& disabledFile, MenuHandler handler)
{
    MenuItemImage* const item = new MenuItemImage;
    return autoreleased(item, item->initWithFiles(normalFile, selectedFile, disabledFile, handler));
}

bool MenuItemImage::initWithFrames(SpriteFrame* normal, SpriteFrame* selected, SpriteFrame* disabled,
                                   MenuHandler handler)
{
    return initWithImages(spriteOf(normal), spriteOf(selected), spriteOf(disabled), handler);
}

bool MenuItemImage::initWithFiles(const std::string& normal, const std::string& selected, const std::string& disabled,
                                  MenuHandler handler)
{
    return initWithImages(spriteOf(normal), spriteOf(selected), spriteOf(disabled), handler);
}

void MenuItemImage::setNormalFrame(SpriteFrame* frame)
{
    // Needed even if the sprite stays the same: the setter then fits the item to the size of the
    // new frame.
    setNormalImage(withFrame(*this, getNormalImage(), frame));
}

void MenuItemImage::setSelectedFrame(SpriteFrame* frame)
{
    setSelectedImage(withFrame(*this, getSelectedImage(), frame));
}

void MenuItemImage::setDisabledFrame(SpriteFrame* frame)
{
    setDisabledImage(withFrame(*this, getDisabledImage(), frame));
}
}
