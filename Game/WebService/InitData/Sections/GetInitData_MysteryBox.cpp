/*
 * Defines the entry point for the mystery box section, its document left unread.
 */
#include "Game/WebService/InitData/Sections/GetInitData_MysteryBox.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_MysteryBox::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
