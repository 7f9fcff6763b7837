#include "Engine/Audio/Audio.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Script/ScriptClass.h"

namespace engine
{
namespace
{
const auto userDefaults = ScriptClass<UserDefaults>("Engine", "UserDefaults")
                              .function("instance", &UserDefaults::instance)
                              .method("getBool", &UserDefaults::getBool, false)
                              .method("getInt", &UserDefaults::getInt, 0)
                              .method("getFloat", &UserDefaults::getFloat, 0.0f)
                              .method("getDouble", &UserDefaults::getDouble, 0.0)
                              .method("getString", &UserDefaults::getString, "")
                              .method("setBool", &UserDefaults::setBool)
                              .method("setInt", &UserDefaults::setInt)
                              .method("setFloat", &UserDefaults::setFloat)
                              .method("setDouble", &UserDefaults::setDouble)
                              .method("setString", &UserDefaults::setString)
                              .method("flush", &UserDefaults::flush);

const auto audio = ScriptClass<Audio>("Engine", "Audio")
                       .function("instance", &Audio::instance)
                       .method("preloadMusic", &Audio::preloadMusic)
                       .method("playMusic", &Audio::playMusic, false)
                       .method("stopMusic", &Audio::stopMusic)
                       .method("pauseMusic", &Audio::pauseMusic)
                       .method("resumeMusic", &Audio::resumeMusic)
                       .method("preloadEffect", &Audio::preloadEffect)
                       .method("playEffect", &Audio::playEffect, false)
                       .method("stopEffect", &Audio::stopEffect)
                       .method("stopAllEffects", &Audio::stopAllEffects)
                       .method("pauseAllEffects", &Audio::pauseAllEffects);

const auto files = ScriptClass<Files>("Engine", "Files")
                       .function("fullPath", &Files::fullPath)
                       .function("exists", &Files::exists)
                       .function("isFolder", &Files::isFolder)
                       .function("getWritablePath", &Files::getWritablePath)
                       .function("getResourcePath", &Files::getResourcePath);

const auto propertyLists = ScriptGlobals("Engine")
                               .function("readPropertyList", &readPropertyList)
                               .function("writePropertyList", &writePropertyList);
}
}
