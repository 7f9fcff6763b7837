/*
 * Defines an entry point and separate methods for setting and data; none of the three reads its
 * document.
 */
#include "Game/WebService/InitData/Sections/GetInitData_RcTree.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_RcTree::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_RcTree::parseSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_RcTree::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
