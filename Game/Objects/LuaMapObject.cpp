/*
 * Connects a map object with the Lua scripts that define its behaviour. init() makes the base
 * sprite and lets a script build the rest. After that, events are forwarded by name to one global
 * script function, and the questions about progress, time and price are put to the same function,
 * which answers with a number. The object keeps no production state of its own here.
 */
#include "Game/Objects/LuaMapObject.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/AreaData.h"

namespace
{
constexpr const char* controller = "common/GameMapLuaController.lua";

/// Tells the scripts, with the object and the operation's name before the arguments.
void tellScripts(AreaBase* object, const char* operation, const CLuaHelper::Values& arguments = {})
{
    // The object and the name come first because one script function serves all operations:
    // showStatusUI(true) sends the object, "showStatusUI" and true.
    CLuaHelper::Values parameters{engine::LuaValue(object, "AreaBase"), operation};
    parameters.insert(parameters.end(), arguments.begin(), arguments.end());
    CLuaHelper::executeGlobalFunction("ExecuteAreaBaseFunction", parameters);
}

/// The same for what the scripts know; 0 without an answer.
double askScripts(AreaBase* object, const char* question)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("ExecuteAreaBaseFunction", {engine::LuaValue(object, "AreaBase"), question},
                                      answers, 1);
    if (answers.empty())
        return 0;
    // A script number can arrive as a whole number or as a double, so both are tried. An answer of
    // another type counts as 0, like no answer.
    const int* const whole = answers[0].as<int>();
    const double* const number = answers[0].as<double>();
    return whole ? *whole : number ? *number : 0;
}
}

LuaMapObject::LuaMapObject(AreaData* record) : AreaBase(record) {}

bool LuaMapObject::init()
{
    if (!AreaBase::init())
        return false;
    // Made and attached before the script is called, so the script already finds it on the object.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    addChild(m_baseSprite, 0);
    CLuaHelper::Values answers;
    // This form of the call also names the script file. A failed call and a call without an answer
    // both make init() fail.
    if (!CLuaHelper::executeGlobalFunction(controller, "InitializeLuaMapObject", {engine::LuaValue(this, "AreaBase")},
                                           answers, 1) ||
        answers.empty())
        return false;
    initBobbing();
    // Just a boolean true counts as success. An answer of another type is taken as a failure.
    const bool* const isBuilt = answers[0].as<bool>();
    return isBuilt && *isBuilt;
}

// Each event goes to the scripts after the base has done its part.

void LuaMapObject::addActiveParticleEffect()
{
    AreaBase::addActiveParticleEffect();
    tellScripts(this, "addActiveParticleEffect");
}

void LuaMapObject::removeActiveParticleEffect()
{
    AreaBase::removeActiveParticleEffect();
    tellScripts(this, "removeActiveParticleEffect");
}

void LuaMapObject::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    tellScripts(this, "addMoveSelectionPopup", {isNew, isPlacing});
}

void LuaMapObject::removeMoveSelectionPopup()
{
    AreaBase::removeMoveSelectionPopup();
    tellScripts(this, "removeMoveSelectionPopup");
}

void LuaMapObject::showStatusUI(bool show)
{
    AreaBase::showStatusUI(show);
    tellScripts(this, "showStatusUI", {show});
}

void LuaMapObject::setObjectHighlight(bool highlight)
{
    AreaBase::setObjectHighlight(highlight);
    tellScripts(this, "setObjectHighlight", {highlight});
}

void LuaMapObject::rotateObject()
{
    AreaBase::rotateObject();
    tellScripts(this, "rotateObject");
}

void LuaMapObject::removeFromMapArea()
{
    // Leaving the map may drop the last reference to this object. The extra one keeps it alive
    // until the scripts have been told.
    const engine::Ref<LuaMapObject> keep(this);
    AreaBase::removeFromMapArea();
    tellScripts(this, "removeFromMapArea");
}

void LuaMapObject::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A call without a touch is allowed and sends a default point. AreaBase's own touch handling
    // isn't called here, so the script alone decides what happens.
    const engine::Point point = touch ? touch->getLocation() : engine::Point();
    tellScripts(this, "onTouchFromGuide", {double(point.x), double(point.y)});
}

void LuaMapObject::onQuickenBarClicked()
{
    tellScripts(this, "onQuickenBarClicked");
}

void LuaMapObject::onProducingFinished()
{
    tellScripts(this, "onProducingFinished");
}

void LuaMapObject::onGuideProduct(int productId)
{
    tellScripts(this, "onGuideProduct", {productId});
}

// What its bubble shows

double LuaMapObject::getProgressPercentage()
{
    return askScripts(this, "getProgressPercentage");
}

int LuaMapObject::getRemainingTime()
{
    // The script may answer with a fraction, but the delegate's interface wants a whole number.
    return engine::cutToInt(askScripts(this, "getRemainingTime"));
}

int LuaMapObject::getOpForQuicken()
{
    return engine::cutToInt(askScripts(this, "getOpForQuicken"));
}

// Built during static initialisation, so that scripts can call onGuideProduct() on the object as
// well as what is bound for AreaBase.
static const auto binding = engine::ScriptClass<LuaMapObject, AreaBase>("Game", "LuaMapObject")
                                .method("onGuideProduct", &LuaMapObject::onGuideProduct);
