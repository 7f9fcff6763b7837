#include "Engine/Menu/MenuItemImage.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"

namespace engine
{
namespace
{
Sprite* spriteOf(SpriteFrame* frame)
{
    return frame ? Sprite::create(frame) : nullptr;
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
    setNormalImage(spriteOf(frame));
}

void MenuItemImage::setSelectedFrame(SpriteFrame* frame)
{
    setSelectedImage(spriteOf(frame));
}

void MenuItemImage::setDisabledFrame(SpriteFrame* frame)
{
    setDisabledImage(spriteOf(frame));
}
}
