/*
 * Makes SkillManager and SkillDataForAreaBase callable from scripts. The registration happens
 * while the two static objects are initialised, so no function has to be called for it, and
 * nothing else here reads them. The quoted names are what scripts use: renaming a C++ method is
 * harmless, but changing a string breaks its callers.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Progress/Skills/SkillDataForAreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"

using engine::ScriptClass;

// Scripts pass the skill as a plain int, so runSkill goes through a lambda that casts it to
// SkillId; the other methods are bound directly.
static const auto manager = ScriptClass<SkillManager>("Game", "SkillManager")
                                .function("sharedInstance", &SkillManager::sharedInstance)
                                .method("runSkill", [](SkillManager& skills, int id, engine::Dictionary* output)
                                        { return skills.runSkill(static_cast<SkillId>(id), output); })
                                .method("stopRunningSkill", &SkillManager::stopRunningSkill)
                                .method("cancelRunningSkill", &SkillManager::cancelRunningSkill)
                                .method("isRunningSkill", &SkillManager::isRunningSkill)
                                .method("registerScriptHandler", &SkillManager::registerScriptHandler)
                                .method("unregisterScriptHandler", &SkillManager::unregisterScriptHandler)
                                .method("playLabProfessionAnim", &SkillManager::playLabProfessionAnim)
                                .method("essenceChanged", &SkillManager::essenceChanged)
                                .method("getLabBuilding", &SkillManager::getLabBuilding)
                                .method("isRareSeedsBarnUnlock", &SkillManager::isRareSeedsBarnUnlock);

// The spellings "getInstace" and "getSKillDataForLuaStr" are part of the script interface and have
// to stay as they are.
static const auto objectData = ScriptClass<SkillDataForAreaBase>("Game", "SkillDataForAreaBase")
                                   .function("getInstace", &SkillDataForAreaBase::getInstace)
                                   .method("setSkillData", &SkillDataForAreaBase::setSkillData)
                                   .method("getSKillDataForLuaStr", &SkillDataForAreaBase::getSKillDataForLuaStr)
                                   .method("hasData", &SkillDataForAreaBase::hasData)
                                   .method("removeData", &SkillDataForAreaBase::removeData);
