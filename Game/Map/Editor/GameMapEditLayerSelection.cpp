/*
 * Selection handling of the editor layer: modes, the current selection, its pins, check marks and
 * popup. The methods run the NOT_BUILT_YET marker, and those that return a value give false. No
 * selection is kept, so inserting, removing and clearing can come in any order with the same
 * result.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The mode isn't stored, so later calls don't depend on it.
void GameMapEditLayer::setDragSelectMode(MapEditMode)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::setDragSelectChecked(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::setBatchSelectChecked(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::selectPinTickPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// Accepts the same area twice without effect, as nothing is inserted.
void GameMapEditLayer::insertToCurrentSelectCheck(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::insertToCurrentSelectPlace(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeFromCurrentSelect(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

// Neither value of the flag changes anything, and it may be called with nothing selected.
void GameMapEditLayer::clearCurrentSelect(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addSelectPins(int, int)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::hideSelectPins(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::scaleSelectPins()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::rectSelect()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addSelectTickButton(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::updateSelectTickButton()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addAreaBaseChks()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeAreaBaseChks()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::setBatchCheckedIconVisible(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeSelectHighLight()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::resetHUDTransStatus()
{
    NOT_BUILT_YET;
}

// False, as from isWarehouseControllButtonEnabled(), so both buttons are reported as disabled
// whatever is selected.
bool GameMapEditLayer::isTempControllButtonEnabled()
{
    NOT_BUILT_YET;
    return false;
}

bool GameMapEditLayer::isWarehouseControllButtonEnabled()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::addSelectPopup(bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeSelectPopup()
{
    NOT_BUILT_YET;
}

// Stays false after addSelectPopup(), so it can't serve to tell whether that was called.
bool GameMapEditLayer::hasSelectPopup()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::setPopupTickButtonEnabled(bool)
{
    NOT_BUILT_YET;
}
