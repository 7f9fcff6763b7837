/*
 * Joins an object's id to a levelup context and makes itself the callback of that context. The two
 * point at each other: the controller holds the context by a Ref, the context knows the controller
 * by a plain pointer, so the controller is the one that keeps the other alive.
 */
#include "Game/Common/Scripting/CLuaLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Scripting/CLuaLevelupContext.h"

CLuaLevelupController* CLuaLevelupController::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLuaLevelupController::destroy(CLuaLevelupController*)
{
    NOT_BUILT_YET;
}

void CLuaLevelupController::fillGearList(engine::Array*, int)
{
    NOT_BUILT_YET;
}

// The context gets `this` while the controller is still being built. Members are made in the order
// of their declaration, so m_handlers and m_objectId don't exist yet at that moment. The context's
// constructor may therefore store the pointer, but must not ask the controller for anything.
CLuaLevelupController::CLuaLevelupController(int objectId)
    : m_context(engine::Ref<CLuaLevelupContext>::adopt(new CLuaLevelupContext(this))), m_objectId(objectId)
{
    // Done in the body, when all members are there and the controller can answer.
    m_context->setFeatureLevelupCallback(this);
}

// Defined here and not in the header, which only declares CLuaLevelupContext: releasing the Ref
// needs the whole class.
CLuaLevelupController::~CLuaLevelupController() = default;

void CLuaLevelupController::registerScriptHandler(int, int)
{
    NOT_BUILT_YET;
}

void CLuaLevelupController::unregisterScriptHandler(int)
{
    NOT_BUILT_YET;
}

int CLuaLevelupController::getScriptHandler(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// The pointer is lent. m_context goes on owning it, so who needs it for longer than the controller
// lives must hold a Ref.
CLuaLevelupContext* CLuaLevelupController::getLevelupContext() const
{
    return m_context.get();
}

CLevelupDummyAreaBase* CLuaLevelupController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLuaLevelupController::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

int CLuaLevelupController::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

void CLuaLevelupController::parseLevelUpConfig(const char*, int)
{
    NOT_BUILT_YET;
}

void CLuaLevelupController::addLevelUpData(const char*, int)
{
    NOT_BUILT_YET;
}

void CLuaLevelupController::clearLevelUpData()
{
    NOT_BUILT_YET;
}

void CLuaLevelupController::tryLevelUp()
{
    NOT_BUILT_YET;
}

int CLuaLevelupController::getObtainedInfo(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuaLevelupController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::usCoinsForLevelup(int)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaLevelupController::onLevelup()
{
    NOT_BUILT_YET;
}

int CLuaLevelupController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLuaLevelupController::checkCondReached(UpgradeCond*)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuaLevelupController::needShowUseMaterialTip()
{
    NOT_BUILT_YET;
    return false;
}

std::string CLuaLevelupController::getIconName() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CLuaLevelupController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CLuaLevelupController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CLuaLevelupController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}
