/*
 * Drives the button row shown while an area object is being placed or moved. Callers hand in
 * CallFunction objects for the actions, and the buttons arrive in the Pressed methods. Further
 * methods show, hide, enable and lay out the buttons. A small menu class of its own, UselessMenu,
 * goes with it. Whether the object is new is fixed at construction.
 */
#include "Game/MapObject/Popups/MoveSelectionPopup.h"

#include "Engine/Platform/NotBuiltYet.h"

// The compiler checks neither the type nor the number of the arguments after the first. A bare 0
// there is passed as an int and not as a pointer, so a null needs a pointer type.
UselessMenu* UselessMenu::menuWithItems(engine::MenuItem*, ...)
{
    NOT_BUILT_YET;
    return nullptr;
}

void UselessMenu::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Takes two flags where the constructor takes three, so the two lists cannot be copied from one to
// the other. The result can be null.
MoveSelectionPopup* MoveSelectionPopup::create(AreaBase*, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// m_isNew is set before the body runs, so code in the body can rely on it. The three flags are all
// bools, and a wrong order compiles without complaint.
MoveSelectionPopup::MoveSelectionPopup(AreaBase*, bool isNew, bool, bool) : m_isNew(isNew)
{
    NOT_BUILT_YET;
}

MoveSelectionPopup::~MoveSelectionPopup() = default;

// Three bools again: nothing but their order tells them apart.
void MoveSelectionPopup::createView(bool, bool, bool)
{
    NOT_BUILT_YET;
}

// The setters in this group share one argument type, so a callback given to the wrong one is not
// caught by the compiler.
void MoveSelectionPopup::setTickFuncCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setCrossFuncCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setSellButtonFuncCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setCrossProudctCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setMoveToWarehouseCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setRotateFuncCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setRoadPondDecoStoreCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setSoilSellCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

// The Object argument makes this fit a menu handler. tickPressedAndClose() takes nothing and suits
// direct calls.
void MoveSelectionPopup::tickPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::rotatePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::crossPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::crossProductButton(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::combinePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::levelUpPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::displayBtnPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::roadPondStore(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::sellSoid(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::sellButtonPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::moveToWarehousePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::tipPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::tickPressedAndClose()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::continueTickPress(bool)
{
    NOT_BUILT_YET;
}

// The answer of a check window comes in with the button index, the window and a bool.
void MoveSelectionPopup::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::disableTick()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::enableTick()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::disableCombine()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::enableCombine()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setRotateVisible(bool)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setTickVisible(bool)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setCrossVisible(bool)
{
    NOT_BUILT_YET;
}

// The flag comes first and the int second. Swapped arguments still compile: setButtonVisible(2,
// true) would arrive as true and 1.
void MoveSelectionPopup::setButtonVisible(bool, int)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setRotateEnabled(bool)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setCrossEnabled(bool)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::setWarehouseBtnEnabled(bool)
{
    NOT_BUILT_YET;
}

// Same argument order as setButtonVisible(), flag before int, with the same risk when they are
// swapped.
void MoveSelectionPopup::setButtonEnabled(bool, int)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::switchToCrossProductButton(bool)
{
    NOT_BUILT_YET;
}

bool MoveSelectionPopup::checkForCombinedObject(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// An int and not a bool in spite of its name, so test it against 0 and not against true.
int MoveSelectionPopup::isCanStore()
{
    NOT_BUILT_YET;
    return 0;
}

void MoveSelectionPopup::alignButtons(engine::Menu*)
{
    NOT_BUILT_YET;
}

// The point is taken by const reference, so a temporary such as a computed position may be passed.
void MoveSelectionPopup::showArrowAndLightWave(engine::Node*, const engine::Point&)
{
    NOT_BUILT_YET;
}

// Takes a float, so a whole number passed in is converted; very large ones can lose their last
// digits.
void MoveSelectionPopup::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::createSoilView()
{
    NOT_BUILT_YET;
}

void MoveSelectionPopup::createCommonView()
{
    NOT_BUILT_YET;
}
