/*
 * Makes TreeWarehouse callable from scripts as a class derived from AreaBase. Registration happens
 * while the static object is initialized, so no code has to call it. Entries added with method()
 * work on a particular building, while those added with function() need none and reach the level
 * state shared by all buildings.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"

#include <algorithm>

using engine::overload;

// parseLevelUp and parseLevelUpData are each registered twice under one name, once for a data
// object and once for JSON text with its length. For parseLevelUp, overload names the parameter
// types, because the address of an overloaded function is ambiguous otherwise.
static const auto binding = engine::ScriptClass<TreeWarehouse, AreaBase>("Game", "TreeWarehouse")
                                .method("checkStatus", &TreeWarehouse::checkStatus)
                                .method("showBubble", &TreeWarehouse::showBubble)
                                .method("hideBubble", &TreeWarehouse::hideBubble)
                                .method("getBaseNode", &TreeWarehouse::getBaseNode)
                                .method("getBubbleIcon", &TreeWarehouse::getBubbleIcon)
                                .method("showButterflies", &TreeWarehouse::showButterflies)
                                .method("hideButterflies", &TreeWarehouse::hideButterflies)
                                .method("playAnim", &TreeWarehouse::playAnim)
                                .method("onProducingStateChanged", &TreeWarehouse::onProducingStateChanged)
                                .method("getRoomSkins", &TreeWarehouse::getRoomSkins)
                                .method("addTreeCanceled", &TreeWarehouse::addTreeCanceled)
                                .method("setEnableKeyboardStateCheck", &TreeWarehouse::setEnableKeyboardStateCheck)
                                .function("parseLevelUp", overload<Zentik::IDataObject*>(&TreeWarehouse::parseLevelUp))
                                .function("parseLevelUp", overload<const char*, int>(&TreeWarehouse::parseLevelUp))
                                .function("parseLevelUpData", &TreeWarehouse::parseLevelUpData)
                                .function("parseLevelUpData",
                                          [](const char* json, int length)
                                          {
                                              // The reader stays alive during parseLevelUpData(),
                                              // which works on the root object taken from it.
                                              Zentik::CJSONReader reader;
                                              // A negative length would turn into a huge size_t,
                                              // so it is raised to 0 first: -1 becomes 0 and 12
                                              // stays 12. If parsing fails, the level data isn't
                                              // touched.
                                              if (reader.parse(json, static_cast<size_t>(std::max(0, length))))
                                                  TreeWarehouse::parseLevelUpData(reader.getRootDataObject());
                                          })
                                .function("showLevelUp", &TreeWarehouse::showLevelUp)
                                .function("getCurrentLevel", &TreeWarehouse::getCurrentLevel)
                                .function("setCurrentLevel", &TreeWarehouse::setCurrentLevel)
                                .function("canLevelUp", &TreeWarehouse::canLevelUp)
                                .function("getLevelupContext", &TreeWarehouse::getLevelupContext);
