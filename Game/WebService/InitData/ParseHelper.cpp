#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

void ParseHelper::setErrorForGetInitData(int, int, const char*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseProperties(DataBase*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool ParseHelper::checkGameStateErrorInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void ParseHelper::processGameStateErrorInfo(CWebService*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseFeature(Zentik::IDataObject*, const char*)
{
    NOT_BUILT_YET;
}

engine::Object* ParseHelper::parseUpgradeMaterials(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ParseHelper::parseUpgradeMaterials(Zentik::IDataObject*, UpgradeMaterials&)
{
    NOT_BUILT_YET;
}

void ParseHelper::mergeStoreLang()
{
    NOT_BUILT_YET;
}
