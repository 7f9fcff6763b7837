/*
 * Defines one cell of the store view: its product and layer, icon loading, count label, selection
 * and the sell steps. Getters and checks give null, false, 0 or an empty size, and no member calls
 * another here.
 */
#include "Game/Barn/StoreCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// The result is null, so test it before using the cell.
StoreCell* StoreCell::create(StoreLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreCell::StoreCell()
{
    NOT_BUILT_YET;
}

StoreCell::~StoreCell() = default;

bool StoreCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void StoreCell::onEnter()
{
    NOT_BUILT_YET;
}

void StoreCell::onExit()
{
    NOT_BUILT_YET;
}

void StoreCell::setStoreData(ProduceData*)
{
    NOT_BUILT_YET;
}

StoreLayer* StoreCell::getStoreLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void StoreCell::setStoreLayer(StoreLayer*)
{
    NOT_BUILT_YET;
}

void StoreCell::startDownloadCall()
{
    NOT_BUILT_YET;
}

// The text pointers belong to the caller, so copy what must last beyond the call.
void StoreCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void StoreCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void StoreCell::addWaittingIcon()
{
    NOT_BUILT_YET;
}

void StoreCell::removeWaittingIcon()
{
    NOT_BUILT_YET;
}

void StoreCell::removeIconImageOrWaitingAnimation()
{
    NOT_BUILT_YET;
}

void StoreCell::updateCountLabel(int)
{
    NOT_BUILT_YET;
}

// Not const, so it can't be asked through a const StoreCell, unlike the size getters.
bool StoreCell::canSell()
{
    NOT_BUILT_YET;
    return false;
}

void StoreCell::checkSellBtnDisplay()
{
    NOT_BUILT_YET;
}

void StoreCell::updateSelect(bool)
{
    NOT_BUILT_YET;
}

void StoreCell::reverseSelected()
{
    NOT_BUILT_YET;
}

// A Size is returned by value, which needs its full definition and not just a forward declaration.
engine::Size StoreCell::getSize() const
{
    NOT_BUILT_YET;
    return {};
}

float StoreCell::getSellBtnHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

// Easily confused with getSellBtnHeight: both are const, take nothing and return a float, so the
// compiler can't catch a mix-up.
float StoreCell::getBtnSellHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

void StoreCell::openSellItemLayer(int, bool)
{
    NOT_BUILT_YET;
}

// Both ints have the same type, so keep their order in step with the caller.
void StoreCell::onOkButton(int, int)
{
    NOT_BUILT_YET;
}

// Takes an engine::Object pointer, the same shape as the menu callbacks of CPartReplacePanel.
void StoreCell::sellItem(engine::Object*)
{
    NOT_BUILT_YET;
}
