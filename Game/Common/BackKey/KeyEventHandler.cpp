#include "Game/Common/BackKey/KeyEventHandler.h"

#include "Engine/Platform/NotBuiltYet.h"

KeyEventHandler* KeyEventHandler::instance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void KeyEventHandler::keyBackClicked()
{
    NOT_BUILT_YET;
}

bool KeyEventHandler::onBackClicked()
{
    NOT_BUILT_YET;
    return false;
}
