/*
 * Defines the search half of CGiftBoxFreeGiftLayer: its text field callbacks, search mode and
 * history menu. The rest of the class is in CGiftBoxFreeGiftLayer.cpp, and both rely on the same
 * header.
 */
#include "Game/GiftBoxLayers/CGiftBoxFreeGiftLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// In cocos2d's text field delegates, false from such a callback lets the field go on with its own
// handling, and true stops it. The four callbacks here all return false.
bool CGiftBoxFreeGiftLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftBoxFreeGiftLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftBoxFreeGiftLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftBoxFreeGiftLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxFreeGiftLayer::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::initSearch()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::setSearchingMode(bool)
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::cancelSearch()
{
    NOT_BUILT_YET;
}

// Takes the sender object that menu callbacks pass, while cancelSearch takes nothing and can be
// called directly.
void CGiftBoxFreeGiftLayer::onCancelSearch(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::closeHistoryMenu()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::onSearchHistory(engine::Object*)
{
    NOT_BUILT_YET;
}

// The name is spelled this way in the class too, so a correction has to be made in both places.
bool CGiftBoxFreeGiftLayer::initDropdowMenuData()
{
    NOT_BUILT_YET;
    return false;
}
