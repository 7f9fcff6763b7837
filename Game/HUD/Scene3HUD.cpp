/*
 * Lets Lua scripts take over the third farm's HUD, one operation at a time. An override typically
 * sends its name and arguments through ask, which returns a status and values. If the scripts
 * decline, the HUDLayer method of the same name does the work; if not, HUDLayer is left out, and
 * the getters turn the values into a point or an object. onEnter sets up bars, signals and the
 * message timer before it tells the scripts, and onExit takes signals and timer down again before
 * it does so.
 */
#include "Game/HUD/Scene3HUD.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdint>

using engine::Point;

namespace
{
// Seconds between two calls of updateMessageCount by the timer.
constexpr float messageInterval = 60;

/// What the third farm's scripts say about an operation.
struct Answer
{
    /// They leave it to the ordinary HUD.
    bool isDeclined() const { return status == 0; }

    // Reads two values without testing how many there are, so the question must have been asked
    // with a count of 2. Status 1 with 120 and 45 gives Point(120, 45); any other status gives a
    // default Point.
    Point toPoint() const
    {
        return status == 1 ? Point(static_cast<float>(CLuaHelper::getIntValue(values[0])),
                                   static_cast<float>(CLuaHelper::getIntValue(values[1])))
                           : Point();
    }

    // Gives null if the status is not 1, if the value is no object, or if the object is not a T.
    // The pointer is used after the Answer is gone, so something else must keep the object alive.
    template <class T> T* toObject() const
    {
        const auto* const instance = status == 1 ? values[0].as<engine::LuaValue::Instance>() : nullptr;
        return instance ? dynamic_cast<T*>(instance->object.get()) : nullptr;
    }

    int status; ///< 1: done, and the values are those that were expected
    CLuaHelper::Values values;
};

// The count says how many values are expected back; with 0 only the status matters. The operation
// is a name that the scripts must know, so renaming a method here must not change its string.
Answer ask(const char* operation, const CLuaHelper::Values& arguments = {}, int count = 0)
{
    Answer answer{};
    answer.status = CLuaHelper::dispatch("family/scene3/scene3_helper.lua", "Scene3_Dispatch", operation, arguments,
                                         answer.values, count);
    return answer;
}

// Packs the arguments shared by the animation and sound operations. The callers' enum values turn
// into plain ints for the scripts.
CLuaHelper::Values withNumber(engine::Node* node, int number)
{
    return {{node, "Sprite"}, number};
}
}

Scene3HUD* Scene3HUD::create()
{
    return engine::make<Scene3HUD>();
}

// Calls Layer's onEnter and not HUDLayer's, so the set-up needed here is spelled out in this
// method. updateMessageCount runs once by hand, so that the count need not wait for the first
// interval. The scripts are told last and find bars, signals and timer in place.
void Scene3HUD::onEnter()
{
    engine::Layer::onEnter();
    initExpsBar();
    initCoinBar();
    initRCBar();
    initTCBar();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMessageCountUpdated.connect(this, &Scene3HUD::resetMessageCount);
    events->sigSubTaskProgressed.connect(this, &Scene3HUD::onSubTaskProgressed);
    updateMessageCount(0);
    schedule({this, &Scene3HUD::updateMessageCount}, messageInterval);
    ask("Scene3HUD_onEnter");
}

// Passes by HUDLayer just as onEnter does, so whatever is connected or scheduled there has to be
// undone here.
void Scene3HUD::onExit()
{
    engine::Layer::onExit();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMessageCountUpdated.disconnect(this);
    events->sigSubTaskProgressed.disconnect(this);
    unschedule({this, &Scene3HUD::updateMessageCount});
    ask("Scene3HUD_onExit");
}

// Calls a global function in each of two scripts directly instead of going through ask, so there
// is no status and no fallback. The four numbers are passed on unchanged and in order.
void Scene3HUD::onSubTaskProgressed(int a, int b, int c, int d)
{
    for (const char* const script : {"family/familyAchController.lua", "family/familyActHelper.lua"})
        CLuaHelper::executeGlobalFunction(script, "OnSubTaskProgressed", {a, b, c, d});
}

// The status is ignored: unlike the other bars, this one has no fallback if the scripts decline.
void Scene3HUD::initTCBar()
{
    ask("initTCBar");
}

// Goes by the number of values and not by the status, and reads them as floats where toPoint reads
// ints, so 10.5 stays 10.5. Unless there are exactly two, the result is a default Point.
Point Scene3HUD::getInfoBarGroupPos()
{
    const CLuaHelper::Values values = ask("getInfoBarGroupPos", {}, 2).values;
    return values.size() == 2 ? Point(CLuaHelper::getFloatValue(values[0]), CLuaHelper::getFloatValue(values[1]))
                              : Point();
}

// Left to the ordinary HUD where the scripts decline

void Scene3HUD::initExpsBar()
{
    // Only status 0 brings in the ordinary bar. Scripts that draw their own, or want none, must
    // answer with another status, or HUDLayer would add its bar too.
    if (ask("initExpsBar").isDeclined())
        HUDLayer::initExpsBar();
}

void Scene3HUD::initCoinBar()
{
    if (ask("initCoinBar").isDeclined())
        HUDLayer::initCoinBar();
}

void Scene3HUD::initRCBar()
{
    if (ask("initRCBar").isDeclined())
        HUDLayer::initRCBar();
}

void Scene3HUD::showLoadingAnimation()
{
    if (ask("showLoadingAnimation").isDeclined())
        HUDLayer::showLoadingAnimation();
}

void Scene3HUD::gameStateParseFinished()
{
    if (ask("gameStateParseFinished").isDeclined())
        HUDLayer::gameStateParseFinished();
}

void Scene3HUD::connectParseGameStateFinishedSignal()
{
    if (ask("connectParseGameStateFinishedSignal").isDeclined())
        HUDLayer::connectParseGameStateFinishedSignal();
}

void Scene3HUD::giftBoxHighLight()
{
    if (ask("giftBoxHighLight").isDeclined())
        HUDLayer::giftBoxHighLight();
}

void Scene3HUD::backHomeBtnHighLight()
{
    if (ask("backHomeBtnHighLight").isDeclined())
        HUDLayer::backHomeBtnHighLight();
}

void Scene3HUD::showDailyQuestBtn()
{
    if (ask("showDailyQuestBtn").isDeclined())
        HUDLayer::showDailyQuestBtn();
}

void Scene3HUD::showActiveIcon()
{
    if (ask("showActiveIcon").isDeclined())
        HUDLayer::showActiveIcon();
}

void Scene3HUD::closeActiveIcon()
{
    if (ask("closeActiveIcon").isDeclined())
        HUDLayer::closeActiveIcon();
}

// Also the slot for sigMessageCountUpdated, so the scripts are asked at each such signal.
void Scene3HUD::resetMessageCount()
{
    if (ask("resetMessageCount").isDeclined())
        HUDLayer::resetMessageCount();
}

// The scripts are not given the elapsed seconds; only HUDLayer's version receives them. The value
// is 0 for the call made in onEnter.
void Scene3HUD::updateMessageCount(float seconds)
{
    if (ask("updateMessageCount").isDeclined())
        HUDLayer::updateMessageCount(seconds);
}

void Scene3HUD::startShakeAnimation(engine::Sprite* sprite)
{
    if (ask("startShakeAnimation", {{sprite, "Sprite"}}).isDeclined())
        HUDLayer::startShakeAnimation(sprite);
}

void Scene3HUD::runEffectAnimation(engine::Node* node, HUDCounter counter)
{
    if (ask("runEffectAnimation", withNumber(node, counter)).isDeclined())
        HUDLayer::runEffectAnimation(node, counter);
}

void Scene3HUD::playEffectSound(engine::Node* node, HUDCounter counter)
{
    if (ask("playEffectSound", withNumber(node, counter)).isDeclined())
        HUDLayer::playEffectSound(node, counter);
}

void Scene3HUD::infoAnimationOver(engine::Node* node, USER_PROPERTY_TYPE type)
{
    if (ask("infoAnimationOver", withNumber(node, type)).isDeclined())
        HUDLayer::infoAnimationOver(node, type);
}

// A point is handed to the scripts as two separate numbers, so they receive text, x and y here.
void Scene3HUD::showLockingHint(const std::string& text, const Point& position)
{
    if (ask("showLockingHint", {text, position.x, position.y}).isDeclined())
        HUDLayer::showLockingHint(text, position);
}

void Scene3HUD::switchToSecondFarm(const Point& position)
{
    if (ask("switchToSecondFarm", {position.x, position.y}).isDeclined())
        HUDLayer::switchToSecondFarm(position);
}

void Scene3HUD::updateExpBar(int level)
{
    if (ask("updateExpBar", {level}, 2).isDeclined())
        HUDLayer::updateExpBar(level);
}

// The ordinary HUD is asked only when the scripts decline. If they answer without a menu item the
// result is null, which callers must allow for.
engine::MenuItem* Scene3HUD::getBtnOnHud(int tag)
{
    const Answer answer = ask("getBtnOnHud", {tag}, 1);
    return answer.isDeclined() ? HUDLayer::getBtnOnHud(tag) : answer.toObject<engine::MenuItem>();
}

engine::Sprite* Scene3HUD::getGiftBoxIcon()
{
    const Answer answer = ask("getGiftBoxIcon", {}, 1);
    return answer.isDeclined() ? HUDLayer::getGiftBoxIcon() : answer.toObject<engine::Sprite>();
}

engine::Node* Scene3HUD::getChatBtn()
{
    const Answer answer = ask("getChatBtn", {}, 1);
    return answer.isDeclined() ? HUDLayer::getChatBtn() : answer.toObject<engine::Node>();
}

// Scripts that answer getBtnOnHud for a tag should answer here as well; otherwise the button would
// be theirs and the position that of HUDLayer.
Point Scene3HUD::getBtnPosition(int tag)
{
    const Answer answer = ask("getBtnPosition", {tag}, 2);
    return answer.isDeclined() ? HUDLayer::getBtnPosition(tag) : answer.toPoint();
}

Point Scene3HUD::getExpPosition()
{
    const Answer answer = ask("getExpPosition", {}, 2);
    return answer.isDeclined() ? HUDLayer::getExpPosition() : answer.toPoint();
}

Point Scene3HUD::getCoinPosition()
{
    const Answer answer = ask("getCoinPosition", {}, 2);
    return answer.isDeclined() ? HUDLayer::getCoinPosition() : answer.toPoint();
}

Point Scene3HUD::getGiftBoxPosition()
{
    const Answer answer = ask("getGiftBoxPosition", {}, 2);
    return answer.isDeclined() ? HUDLayer::getGiftBoxPosition() : answer.toPoint();
}

Point Scene3HUD::getRCImagePosition()
{
    const Answer answer = ask("getRCImagePosition", {}, 2);
    return answer.isDeclined() ? HUDLayer::getRCImagePosition() : answer.toPoint();
}

Point Scene3HUD::getBackHomeBtnPosition()
{
    const Answer answer = ask("getBackHomeBtnPosition", {}, 2);
    return answer.isDeclined() ? HUDLayer::getBackHomeBtnPosition() : answer.toPoint();
}

Point Scene3HUD::getChatBtnPos()
{
    const Answer answer = ask("getChatBtnPos", {}, 2);
    return answer.isDeclined() ? HUDLayer::getChatBtnPos() : answer.toPoint();
}

Point Scene3HUD::getExpBarStarPos()
{
    const Answer answer = ask("getExpBarStarPos", {}, 2);
    return answer.isDeclined() ? HUDLayer::getExpBarStarPos() : answer.toPoint();
}

Point Scene3HUD::getExpBarGiftBoxPos()
{
    const Answer answer = ask("getExpBarGiftBoxPos", {}, 2);
    return answer.isDeclined() ? HUDLayer::getExpBarGiftBoxPos() : answer.toPoint();
}

// Initializing this constant registers the class, with HUDLayer as its base, and lets scripts call
// create. Nothing else here reads it, but without it they could not make this HUD by that name.
static const auto binding =
    engine::ScriptClass<Scene3HUD, HUDLayer>("Game", "Scene3HUD").function("create", &Scene3HUD::create);
