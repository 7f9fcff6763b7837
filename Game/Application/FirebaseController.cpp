/*
 * getInstance() returns null, so a caller must check the pointer before calling setUserId()
 * through it.
 */
#include "Game/Application/FirebaseController.h"

#include "Engine/Platform/NotBuiltYet.h"

FirebaseController* FirebaseController::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void FirebaseController::setUserId(const std::string&)
{
    NOT_BUILT_YET;
}
