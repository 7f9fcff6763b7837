/*
 * Holds the StoreLayer methods for the search field, the dropdown menu and sorting. The bodies
 * keep no text, sort choice or menu state: they run NOT_BUILT_YET and return false or a default
 * Point where a result is due. The meaning of false differs within the file, since the init
 * methods use it for failure while the text field callbacks use it as an answer to the field.
 */
#include "Game/Barn/StoreLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

bool StoreLayer::initTextField()
{
    NOT_BUILT_YET;
    return false;
}

// The callback names follow the cocos2d-x text field delegate, where false lets the field go ahead
// and true holds it back. So false is consent here, not an error.
bool StoreLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool StoreLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

// By the same convention false lets the field insert the text itself. Returning true would block
// typing.
bool StoreLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool StoreLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::doSearchAndLoadResults(const char*)
{
    NOT_BUILT_YET;
}

void StoreLayer::updateSearchBtnsVisible()
{
    NOT_BUILT_YET;
}

void StoreLayer::onTouchClearSearch(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onTouchSearch(engine::Object*)
{
    NOT_BUILT_YET;
}

bool StoreLayer::initDropdowMenuData()
{
    NOT_BUILT_YET;
    return false;
}

void StoreLayer::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void StoreLayer::closeHistoryMenu()
{
    NOT_BUILT_YET;
}

void StoreLayer::setSortMethod(int)
{
    NOT_BUILT_YET;
}

void StoreLayer::setSortImage(int)
{
    NOT_BUILT_YET;
}

void StoreLayer::onSortButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onStartMenuButton(engine::Object*)
{
    NOT_BUILT_YET;
}

// Returns a default Point by value, which is why this source includes Geometry.h and does not make
// do with a forward declaration.
engine::Point StoreLayer::getStartMenuPosition()
{
    NOT_BUILT_YET;
    return {};
}
