/*
 * Holds the search side of KitchenCookbookLayer: running and clearing a search, its buttons, the
 * drop-down of recent keywords and the text field callbacks.
 */
#include "Game/Kitchen/KitchenCookbookLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void KitchenCookbookLayer::doSearchAndLoadResults(const std::string&)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::clearSearch()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::clearCookBookSearchString()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onSearchButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onRecentKeywordButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

// By the cocos2d text field convention, true refuses the keyboard, so false lets it open.
bool KitchenCookbookLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool KitchenCookbookLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

// False again refuses nothing, so the field goes on to accept the typed text.
bool KitchenCookbookLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool KitchenCookbookLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}
