/*
 * Lets scripts run the upgrade of an object. Controllers are kept in a shared map by object id,
 * and each has a CLuaLevelupContext that holds levels and progress and turns back to the
 * controller with its questions. Scripts register a handler for each kind of question or event,
 * and call() runs it with the object id as first argument. A script creates the controller, gives
 * it configuration and level and then calls tryLevelUp(), after which payments and finished levels
 * are reported through handlers.
 */
#include "Game/Objects/Upgrade/CLuaLevelupController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/CLuaLevelupContext.h"
#include "Game/Objects/UpgradeMaterials.h"

using engine::Array;
using engine::LuaValue;
using engine::Ref;

namespace
{
// Numbers from Lua arrive as Double. Anything else gives 0, null included, since dynamic_cast
// passes null through.
int toInt(const engine::Object* value)
{
    const auto* const number = dynamic_cast<const engine::Double*>(value);
    return number ? engine::cutToInt(number->getValue()) : 0;
}

std::string toText(const engine::Object* value)
{
    const auto* const text = dynamic_cast<const engine::String*>(value);
    return text ? text->text() : "";
}

// Only a real Boolean counts, so a script that answers 1 has not said yes.
bool isTrue(const engine::Object* value)
{
    const auto* const truth = dynamic_cast<const engine::Boolean*>(value);
    return truth && truth->getValue();
}
}

// Life

CLuaLevelupController::CLuaLevelupController() : m_context(Ref<CLuaLevelupContext>::adopt(new CLuaLevelupContext(this)))
{
    // The context now reaches the controller in two ways: through its own pointer for the meaning
    // of entries and their counts, and as callback for the remaining conditions and finished
    // levels.
    m_context->setFeatureLevelupCallback(this);
}

CLuaLevelupController::~CLuaLevelupController() = default;

CLuaLevelupController* CLuaLevelupController::create(int objectId)
{
    // An object has one controller at a time. An earlier one under the same id loses its handlers
    // and levels and gives up its place. The map holds the reference to the new one, so the
    // returned pointer is only borrowed.
    Ref<CLuaLevelupController>& place = (*m_sControllerMap)[objectId];
    if (place)
        place->retire();
    place = Ref<CLuaLevelupController>::adopt(new CLuaLevelupController);
    place->setObjectId(objectId);
    return place;
}

void CLuaLevelupController::destroy(CLuaLevelupController* controller)
{
    if (!controller)
        return;
    // Must come before the erasure, which may drop the last other reference. The search goes by
    // pointer and not by id, so ending a controller that create() has already replaced leaves its
    // successor alone.
    controller->retire();
    std::erase_if(*m_sControllerMap, [&](const auto& each) { return each.second == controller; });
}

/// A script may end a controller that is calling it. So it stays, without effect, until the end of the frame.
void CLuaLevelupController::retire()
{
    // From here on call() finds no handler and gives empty answers, so this controller no longer
    // reaches a script.
    m_handlers.clear();
    m_context->clear();
    retain();
    autorelease();
}

void CLuaLevelupController::fillGearList(Array* gears, int itemId)
{
    const std::map<int, Ref<CLuaLevelupController>> controllers = *m_sControllerMap;
    for (const auto& [id, controller] : controllers)
        if (AreaBase* const gear = controller->getDummyAreaBase(); gear && gear->canUseMaterial(itemId))
            gears->addObject(gear);
}

// Gives 0 for a kind without a handler, which call() takes as nothing to run.
int CLuaLevelupController::getScriptHandler(int kind) const
{
    const auto found = m_handlers.find(kind);
    return found == m_handlers.end() ? 0 : found->second;
}

// The script

Ref<Array> CLuaLevelupController::call(HandlerKind kind, const LuaValue::List& arguments, int results) const
{
    // An empty array means no answer: no handler, no Lua engine or a failed script. Callers turn
    // it into their own default, such as false or an empty text.
    Ref<Array> answers = Ref<Array>::adopt(new Array);
    const int handler = getScriptHandler(kind);
    const engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
    if (handler <= 0 || !scripts || scripts->getScriptType() != engine::ScriptEngine::lua)
        return answers;
    engine::LuaStack& stack = engine::luaStack();
    // The id goes before the other arguments, hence the + 1 in the count below. A Condition call
    // with key and value thus passes three arguments. Nothing is pushed before the checks above
    // have passed, so an early return leaves the stack as it was.
    stack.pushInt(m_objectId);
    for (const LuaValue& argument : arguments)
        stack.pushValue(argument);
    if (!stack.executeFunctionByHandler(handler, static_cast<int>(arguments.size()) + 1, results, answers))
        answers->removeAll();
    return answers;
}

std::string CLuaLevelupController::askText(HandlerKind kind) const
{
    const Ref<Array> answers = call(kind, {}, 1);
    return toText(answers->objectAtIndex(0));
}

bool CLuaLevelupController::askTruth(HandlerKind kind, const LuaValue::List& arguments) const
{
    const Ref<Array> answers = call(kind, arguments, 1);
    return isTrue(answers->objectAtIndex(0));
}

UpgradeCond CLuaLevelupController::createCondition(const std::string& key, engine::Object* value) const
{
    // The order in which the script must return its values. All comes last and so equals their
    // number, 6, which is both requested and checked. With any other number the condition keeps
    // its default values.
    enum Answer
    {
        Type,
        Id,
        Count,
        Price,
        Event,
        Parameter,
        All
    };
    UpgradeCond condition;
    const Ref<Array> answers = call(Condition, {key, LuaValue(value, "Object")}, All);
    if (answers->count() != All)
        return condition;
    condition.type = static_cast<UpgradeCondType>(toInt(answers->objectAtIndex(Type)));
    condition.item_id = toInt(answers->objectAtIndex(Id));
    condition.qty = toInt(answers->objectAtIndex(Count));
    // The script's price is not stored as it is: getGemsToPay() works out what the player pays.
    condition.rp_price = getGemsToPay(toInt(answers->objectAtIndex(Price)));
    condition.event.name = toText(answers->objectAtIndex(Event));
    condition.event.param = toText(answers->objectAtIndex(Parameter));
    return condition;
}

// The script answers with a count and whether it counts this key at all. 4 and true gives 4, but 4
// and false gives -1, which keeps "not counted" apart from a count of 0.
int CLuaLevelupController::getObtainedInfo(const char* key) const
{
    const Ref<Array> answers = call(ObtainedCount, {key}, 2);
    const bool isCounted =
        isTrue(answers->objectAtIndex(1)) && dynamic_cast<engine::Double*>(answers->objectAtIndex(0));
    return isCounted ? toInt(answers->objectAtIndex(0)) : -1;
}

bool CLuaLevelupController::checkCondReached(UpgradeCond* condition)
{
    // The script gets the condition itself and not a copy, so it may change the fields, but
    // mustn't keep it after the call. checkLevelup() passes a copy of its own, so such changes
    // don't reach the record.
    return askTruth(ConditionMet, {LuaValue(condition, "UpgradeCond")});
}

bool CLuaLevelupController::needShowUseMaterialTip()
{
    return askTruth(UseMaterialTip);
}

// The levels

CLevelupDummyAreaBase* CLuaLevelupController::getDummyAreaBase() const
{
    return m_context->getDummyAreaBase();
}

void CLuaLevelupController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

int CLuaLevelupController::getMaxLevel() const
{
    return m_context->getMaxLevel();
}

void CLuaLevelupController::parseLevelUpConfig(const char* json, size_t length)
{
    m_context->parseLevelupConfig(json, static_cast<int>(length));
}

void CLuaLevelupController::addLevelUpData(const char* key, int value)
{
    m_context->addLevelupData(key, value);
}

void CLuaLevelupController::clearLevelUpData()
{
    m_context->clearLevelUpData();
}

void CLuaLevelupController::tryLevelUp()
{
    if (!m_context->canLevelup())
    {
        call(LastLevel);
        return;
    }
    // Needed because neither setCurrentLevel() nor parsing a configuration moves the level that an
    // existing record shows.
    m_context->getDummyAreaBase()->m_areaData->setUpgradeLevel(m_context->getCurrentLevel());
    m_context->showPanel();
}

// Reports a level once: a second call at level 3 is dropped until another level has been reported.
// Level 0 is never reported.
void CLuaLevelupController::onLevelup()
{
    const int level = m_context->getCurrentLevel();
    if (level == 0 || level == m_lastReportedLevel)
        return;
    m_lastReportedLevel = level;
    call(Levelup, {level});
}

// Payments

CLevelupContext* CLuaLevelupController::getPaidContext() const
{
    return m_context;
}

void CLuaLevelupController::savePayment(const LevelupPayment& payment)
{
    // An item such as "30001" goes to the script as a number and "coins" as text. A payment for
    // everything goes as a number too, 0 if its item text doesn't begin with one.
    const int item = std::atoi(payment.item.c_str());
    const bool hasNumber = item > 0 || payment.isForAll();
    call(Payment, {hasNumber ? LuaValue(item) : LuaValue(payment.item), payment.count, payment.kind});
}

// Statics of one source file are set up from top to bottom, so UpgradeEvent is registered before
// UpgradeCond, which has a field of that type.
static const auto event = engine::ScriptClass<UpgradeEvent>("Game", "UpgradeEvent")
                              .constructor<>()
                              .field("name", &UpgradeEvent::name)
                              .field("param", &UpgradeEvent::param);

static const auto condition = engine::ScriptClass<UpgradeCond>("Game", "UpgradeCond")
                                  .constructor<>()
                                  .field("item_id", &UpgradeCond::item_id)
                                  .field("qty", &UpgradeCond::qty)
                                  .field("rp_price", &UpgradeCond::rp_price)
                                  .field("event", &UpgradeCond::event)
                                  .field("type", &UpgradeCond::type);

// For parseLevelUpConfig the length that a script passes is ignored, as the string knows its own
// size in bytes.
static const auto binding = engine::ScriptClass<CLuaLevelupController, engine::Object>("Game", "CLuaLevelupController")
                                .function("create", &CLuaLevelupController::create)
                                .function("destroy", &CLuaLevelupController::destroy)
                                .method("tryLevelUp", &CLuaLevelupController::tryLevelUp)
                                .method(
                                    "parseLevelUpConfig",
                                    [](CLuaLevelupController& self, const std::string& json, int /*length*/)
                                    { self.parseLevelUpConfig(json.data(), json.size()); },
                                    0)
                                .method("addLevelUpData", &CLuaLevelupController::addLevelUpData)
                                .method("clearLevelUpData", &CLuaLevelupController::clearLevelUpData)
                                .method("setCurrentLevel", &CLuaLevelupController::setCurrentLevel)
                                .method("getLevelupContext", &CLuaLevelupController::getLevelupContext)
                                .method("getMaxLevel", &CLuaLevelupController::getMaxLevel)
                                .method("itemConsumedInLevelUp", &CLuaLevelupController::itemConsumedInLevelUp)
                                .method("getDummyAreaBase", &CLuaLevelupController::getDummyAreaBase)
                                .method("registerScriptHandler", &CLuaLevelupController::registerScriptHandler)
                                .method("unregisterScriptHandler", &CLuaLevelupController::unregisterScriptHandler)
                                .method("getScriptHandler", &CLuaLevelupController::getScriptHandler)
                                .method("reset", &CLuaLevelupController::reset);
