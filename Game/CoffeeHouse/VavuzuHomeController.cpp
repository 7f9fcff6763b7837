/*
 * Answers questions about furniture data with null, for one key and for the whole dictionary
 * alike. Adding data does not change that, so callers must test both results.
 */
#include "Game/CoffeeHouse/VavuzuHomeController.h"

#include "Engine/Platform/NotBuiltYet.h"

VavuzuHomeController::VavuzuHomeController()
{
    NOT_BUILT_YET;
}

VavuzuHomeController::~VavuzuHomeController() = default;

void VavuzuHomeController::addFurnitureData(StoreData*)
{
    NOT_BUILT_YET;
}

engine::Array* VavuzuHomeController::getFurnitureData(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* VavuzuHomeController::getAllFurnitureData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void VavuzuHomeController::clear()
{
    NOT_BUILT_YET;
}
