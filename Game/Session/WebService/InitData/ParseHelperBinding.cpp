/*
 * Makes part of ParseHelper callable from scripts, under the module "Game", by building one static
 * object during static initialisation.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/DataBase.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

// Two functions are called parseUpgradeMaterials, so the overload has to be named: the one that
// takes just the document and returns an engine object.
static const auto binding =
    engine::ScriptClass<ParseHelper>("Game", "ParseHelper")
        .function("parseProperties", &ParseHelper::parseProperties)
        .function("parseFeature", &ParseHelper::parseFeature)
        .function("parseUpgradeMaterials", engine::overload<Zentik::IDataObject*>(&ParseHelper::parseUpgradeMaterials))
        .function("readPlayerName", &ParseHelper::readPlayerName)
        .function("readAvatar", &ParseHelper::readAvatar)
        .function("parsePlayerListData", &ParseHelper::parsePlayerListData)
        .function("parseTaskData", &ParseHelper::parseTaskData)
        .function("mergeStoreLang", &ParseHelper::mergeStoreLang)
        .function("mergeStoryLang", &ParseHelper::mergeStoryLang);
