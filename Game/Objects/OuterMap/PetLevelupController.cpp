/*
 * Passes level configuration, level data and the current level on to one CPetSystemLevelupContext,
 * and saves payments under the method name that a subclass gives.
 */
#include "Game/Objects/OuterMap/PetLevelupController.h"

#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"

// Only the pointer to the name is kept, so the text must outlive the controller, as a string
// literal does.
PetLevelupController::PetLevelupController(const char* method)
    : m_context(engine::Ref<CPetSystemLevelupContext>::adopt(new CPetSystemLevelupContext)), m_method(method)
{
    m_context->setFeatureLevelupCallback(this);
}

PetLevelupController::~PetLevelupController() = default;

int PetLevelupController::getMaxLevel()
{
    return m_context->getMaxLevel();
}

AreaBase* PetLevelupController::getDummyAreaBase()
{
    return m_context->getDummyAreaBase();
}

void PetLevelupController::parseLevelUp(const char* jsonText, int length)
{
    // Clearing first keeps a new configuration from adding to the last one. The two methods below
    // don't clear, so they belong after this one.
    m_context->clear();
    m_context->parseLevelupConfig(jsonText, length);
}

void PetLevelupController::parseLevelUpData(const char* text, int length)
{
    m_context->parseLevelupData(text, length);
}

void PetLevelupController::addLevelupData(const char* key, int value)
{
    m_context->addLevelupData(key, value);
}

void PetLevelupController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

CLevelupContext* PetLevelupController::getPaidContext() const
{
    return m_context;
}

void PetLevelupController::savePayment(const LevelupPayment& payment)
{
    saveLevelup(m_method, payment.describe());
}
