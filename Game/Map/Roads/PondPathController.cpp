/*
 * Hands out one shared PondPathController and gives fixed answers to questions about animals and
 * paths. sharedInstance() is the way in shown here. Every query, on the controller or on its
 * nested WaterAnimalRect, runs the NOT_BUILT_YET marker and has false as its only result.
 */
#include "Game/Map/Roads/PondPathController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

PondPathController::WaterAnimalRect::WaterAnimalRect(AreaBase*)
{
    NOT_BUILT_YET;
}

void PondPathController::WaterAnimalRect::initArea(AreaBase*)
{
    NOT_BUILT_YET;
}

void PondPathController::WaterAnimalRect::update(const char*)
{
    NOT_BUILT_YET;
}

// Has the same name and parameters as the controller's isValidForPath, but the two are separate
// and neither calls the other.
bool PondPathController::WaterAnimalRect::isValidForPath(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

PondPathController* PondPathController::sharedInstance()
{
    // A function-local static is set up once, when control first gets here, so later calls take
    // their pointer from the same holder.
    static Zentik::Lasting<PondPathController> one;
    return one.get();
}

PondPathController::PondPathController()
{
    NOT_BUILT_YET;
}

void PondPathController::getAllWaterAnimal()
{
    NOT_BUILT_YET;
}

bool PondPathController::isWaterAnimal(int) const
{
    NOT_BUILT_YET;
    return false;
}

void PondPathController::update(int, const char*)
{
    NOT_BUILT_YET;
}

bool PondPathController::isValidForPath(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

// False is the only result, whichever area is passed; the pointer is not read, so null gives the
// same answer.
bool PondPathController::hasAnimalOnPond(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
