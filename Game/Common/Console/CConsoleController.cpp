#include "Game/Common/Console/CConsoleController.h"

#include "Engine/Platform/NotBuiltYet.h"

CConsoleController::CConsoleController()
{
    NOT_BUILT_YET;
}

void CConsoleController::clear()
{
    NOT_BUILT_YET;
}

void CConsoleController::parseConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
