/*
 * Declares a menu item whose pictures are built from frames or files and can later be changed
 * frame by frame.
 */
#pragma once

#include "Engine/Menu/MenuItemSprite.h"

#include <string>

namespace engine
{
class SpriteFrame;

/// A menu item made from frames or picture files.
class MenuItemImage : public MenuItemSprite
{
public:
    // A call without arguments lands here and gives an item without pictures.
    static MenuItemImage* create(SpriteFrame* normal = nullptr, SpriteFrame* selected = nullptr,
                                 SpriteFrame* disabled = nullptr, MenuHandler handler = {});
    static MenuItemImage* create(const std::string& normalFile, const std::string& selectedFile = "",
                                 const std::string& disabledFile = "", MenuHandler handler = {});
    bool initWithFrames(SpriteFrame* normal, SpriteFrame* selected, SpriteFrame* disabled, MenuHandler handler);
    bool initWithFiles(const std::string& normal, const std::string& selected, const std::string& disabled,
                       MenuHandler handler);

    // Null takes the picture away. A plain sprite that no other state uses is kept and only gets
    // the frame.
    void setNormalFrame(SpriteFrame* frame);
    void setSelectedFrame(SpriteFrame* frame);
    void setDisabledFrame(SpriteFrame* frame);
};
}
