#include "Game/Objects/Upgrade/CLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <string>

using engine::Dictionary;
using engine::Ref;
using engine::String;

namespace
{
/// 0 without a dictionary, and for entries that are no numbers.
int countItem(const Dictionary* counts, int itemId)
{
    int sum = 0;
    if (counts)
        for (const auto& [key, value] : *counts)
            if (const auto* const count = dynamic_cast<const String*>(value.get());
                count && String(key).toInt() == itemId)
                sum += count->toInt();
    return sum;
}
}

CLevelupContext::CLevelupContext()
    : m_config(Ref<CLevelupConfig>::adopt(new CLevelupConfig)), m_levelupData(Dictionary::create())
{
}

CLevelupContext::~CLevelupContext() = default;

// What the server says

void CLevelupContext::parseLevelupConfig(Zentik::IDataObject* data)
{
    m_config->parse(data);
}

void CLevelupContext::parseLevelupData(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    m_levelupData->removeAll();
    for (data->dictBegin(); data->dictEnd(); data->dictNext())
    {
        Zentik::IDataDictMember* const member = data->currDictMember();
        if (member && member->key() && member->value())
            m_levelupData->setObject(String::create(std::to_string(member->value()->tryGetInt32())),
                                     member->key()->tryGetInt32());
    }
}

// Levels

int CLevelupContext::getMaxLevel() const
{
    return m_initLevel + m_config->getLevelupCount();
}

bool CLevelupContext::canLevelup() const
{
    return m_currentLevel < getMaxLevel();
}

CLevelupConfig* CLevelupContext::getLevelupConfig() const
{
    return m_config;
}

Dictionary* CLevelupContext::getLevelupConfigByLevel(int level) const
{
    return m_config->getConfig(level);
}

void CLevelupContext::levelup()
{
    ++m_currentLevel;
    clearLevelUpData();
    Dictionary* const next = canLevelup() ? getLevelupConfigByLevel(m_currentLevel + 1) : nullptr;
    if (next)
        for (const auto& [key, value] : *next)
        {
            if (m_config->isConfigInt())
                m_levelupData->setObject(String::create("0"), String(key).toInt());
            else
                m_levelupData->setObject(String::create("0"), key);
        }
    if (!m_dummyAreaBase)
        return;
    updateAreaBaseForLevelup();
    if (m_callback)
        m_callback->onLevelup();
}

int CLevelupContext::itemConsumedInLevelUp(int itemId)
{
    int sum = countItem(m_dummyAreaBase ? getObtainedMaterial() : getLevelupData(), itemId);
    for (int level = m_initLevel; level <= m_currentLevel; ++level)
        sum += countItem(getLevelupConfigByLevel(level), itemId);
    return sum;
}

void CLevelupContext::clear()
{
    m_dummyAreaBase = nullptr;
    clearLevelUpData();
    m_config->clear();
    m_currentLevel = m_initLevel;
}

void CLevelupContext::clearLevelUpData()
{
    m_levelupData->removeAll();
}

// The stand-in for the panel

CLevelupDummyAreaBase* CLevelupContext::getDummyAreaBase()
{
    if (m_dummyAreaBase)
        return m_dummyAreaBase;
    const Ref<StoreData> item = Ref<StoreData>::adopt(new StoreData(0));
    if (m_callback)
        item->setName(m_callback->getName(false));
    const Ref<AreaData> record = Ref<AreaData>::adopt(new AreaData(item));
    record->setBoolValue("is_feature_levelup", true);
    record->setUnderConstruction(false);
    m_dummyAreaBase = Ref<CLevelupDummyAreaBase>::adopt(new CLevelupDummyAreaBase(record));
    m_dummyAreaBase->setFeatureLevelupCallback(m_callback);
    updateAreaBaseForLevelup();
    return m_dummyAreaBase;
}

Dictionary* CLevelupContext::getObtainedMaterial()
{
    return getDummyAreaBase()->m_areaData->obtained_materials;
}

bool CLevelupContext::checkWillLevelup() const
{
    return m_dummyAreaBase && m_dummyAreaBase->checkLevelup();
}

void CLevelupContext::updateAreaBaseForLevelup()
{
    if (!m_dummyAreaBase)
        return;
    AreaData* const record = m_dummyAreaBase->m_areaData;
    record->obtained_materials->removeAll();
    record->setUpgradeLevel(getCurrentLevel());
    if (!canLevelup())
        return;
    updateRequiredInfo();
    for (const auto& [key, value] : *m_levelupData)
        record->obtained_materials->setObject(value, key);
}

void CLevelupContext::updateRequiredInfo()
{
    const Dictionary* const next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!m_dummyAreaBase || !next)
        return;
    UpgradeMaterials materials;
    for (const auto& [key, value] : *next)
        materials.addUpgardMaterial(makeCondition(key, value));
    m_dummyAreaBase->m_areaData->setCurrRequiredMaterials(&materials);
}

UpgradeCond CLevelupContext::makeCondition(const std::string& key, const engine::Object* value) const
{
    UpgradeCond condition;
    condition.item_id = String(key).toInt();
    condition.qty = numberOf(value);
    condition.type = condition.item_id ? kRequireConsumeItem : kRequireCollectProduct;
    return condition;
}

static const auto binding = engine::ScriptClass<CLevelupContext, engine::Object>("Game", "CLevelupContext")
                                .method("levelup", &CLevelupContext::levelup)
                                .method("canLevelup", &CLevelupContext::canLevelup)
                                .method("checkWillLevelup", &CLevelupContext::checkWillLevelup)
                                .method("getMaxLevel", &CLevelupContext::getMaxLevel)
                                .method("getCurrentLevel", &CLevelupContext::getCurrentLevel)
                                .method("setCurrentLevel", &CLevelupContext::setCurrentLevel)
                                .method("getInitLevel", &CLevelupContext::getInitLevel)
                                .method("setInitLevel", &CLevelupContext::setInitLevel)
                                .method("getLevelupConfigByLevel", &CLevelupContext::getLevelupConfigByLevel)
                                .method("getLevelupData", &CLevelupContext::getLevelupData)
                                .method("clear", &CLevelupContext::clear)
                                .method("clearLevelUpData", &CLevelupContext::clearLevelUpData)
                                .method("parseLevelupData", &CLevelupContext::parseLevelupData)
                                .method("updateObtainedInfo", &CLevelupContext::updateObtainedInfo)
                                .method("itemConsumedInLevelUp", &CLevelupContext::itemConsumedInLevelUp)
                                .method("getDummyAreaBase", &CLevelupContext::getDummyAreaBase);
