/*
 * Keeps the level of a feature, the requirements of its levels and what has been put in for the
 * next one. The upgrade panel works on buildings, so a CLevelupDummyAreaBase is made on demand,
 * whose record shares the progress dictionary with this object. The parse methods fill
 * configuration and progress, showPanel() brings the event counts up to date and opens the panel,
 * and levelup() moves on and starts the progress again. Setting the level only stores a number: a
 * record that exists already shows it after updateAreaBaseForLevelup().
 */
#include "Game/Objects/Upgrade/CLevelupContext.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <string>

using engine::Dictionary;
using engine::Ref;
using engine::String;

namespace
{
// Null, empty or unreadable text means that use isn't called, so what was parsed before stays. The
// reader lives only as long as this call, so use must be done with the root when it returns.
template <class Use> void readDocument(const char* json, int length, Use use)
{
    Zentik::CJSONReader reader;
    if (json && length > 0 && reader.parse(json, static_cast<size_t>(length)))
        use(reader.getRootDataObject());
}

String* toText(int number)
{
    return String::create(std::to_string(number));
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

void CLevelupContext::parseLevelupConfig(const char* json, int length)
{
    // Goes through the virtual overload for data trees, so a subclass that overrides that one sees
    // JSON texts as well.
    readDocument(json, length, [this](Zentik::IDataObject* root) { parseLevelupConfig(root); });
}

void CLevelupContext::parseLevelupData(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    // What arrives is the whole progress, not a change to it, so earlier counts go. Data that is
    // no dictionary has been turned away before this and changes nothing.
    clearLevelUpData();
    for (const auto [key, count] : Zentik::DataMembers(data))
        addLevelupData(key, count->tryGetInt32());
}

void CLevelupContext::parseLevelupData(const char* json, int length)
{
    readDocument(json, length, [this](Zentik::IDataObject* root) { parseLevelupData(root); });
}

// Sets the count and doesn't add to it: 3 and then 5 for the same key leaves 5. The
// configuration's put() chooses the kind of key, so that progress and requirements are found by
// the same keys.
void CLevelupContext::addLevelupData(const char* key, int count)
{
    if (key)
        m_config->put(m_levelupData, key, toText(count));
}

// Levels

int CLevelupContext::getMaxLevel() const
{
    // With first level 1 and tables for the levels 2, 3 and 4, this gives 1 + 3 = 4.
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

// After the step the progress holds a zero for each thing the new next level asks for, or nothing
// at the highest level.
void CLevelupContext::levelup()
{
    ++m_currentLevel;
    clearLevelUpData();
    if (const Dictionary* const next = canLevelup() ? getLevelupConfigByLevel(m_currentLevel + 1) : nullptr)
        for (const auto& [key, value] : *next)
            addLevelupData(key.c_str(), 0);
    if (!m_dummyAreaBase)
        return;
    // The record comes first, so that a callback that looks at it finds the new level.
    updateAreaBaseForLevelup();
    if (m_callback)
        m_callback->onLevelup();
}

// Adds what is in for the next level to what the levels reached so far have asked for. If level 2
// asked for 5 and level 3 for 8, and 2 are in for level 4, a feature at level 3 gives 2 + 5 + 8 =
// 15. A level without a table, as the first one usually is, adds nothing.
int CLevelupContext::itemConsumedInLevelUp(int itemId)
{
    int sum = numberOf(m_levelupData->objectForKey(itemId));
    for (int level = m_initLevel; level <= getCurrentLevel(); ++level)
        if (const Dictionary* const requirements = getLevelupConfigByLevel(level))
            sum += readUpgradeCond(std::to_string(itemId), requirements->objectForKey(itemId)).qty;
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

void CLevelupContext::showPanel()
{
    CLevelupDummyAreaBase* const feature = getDummyAreaBase();
    updateObtainedInfo();
    IncompleteLevelUpUI::show(feature);
}

CLevelupDummyAreaBase* CLevelupContext::getDummyAreaBase()
{
    if (m_dummyAreaBase)
        return m_dummyAreaBase;
    // The shop item is made up with id 0, only to carry the feature's name into the record.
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
    record->obtained_materials = m_levelupData; // one account: what the panel puts in is noted here
    record->setUpgradeLevel(getCurrentLevel());
    // At the highest level the record keeps the requirements it had.
    if (canLevelup())
        updateRequiredInfo();
}

void CLevelupContext::updateRequiredInfo()
{
    // The reference keeps this table alive through the loop, even if makeCondition() leads to a
    // script that parses a new configuration.
    const Ref<Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!m_dummyAreaBase || !next)
        return;
    const Ref<AreaData> record = m_dummyAreaBase->m_areaData; // a script that is asked may do anything
    UpgradeMaterials materials;
    for (const auto& [key, value] : *next)
        materials.addUpgardMaterial(makeCondition(key, value));
    record->setCurrRequiredMaterials(&materials);
}

UpgradeCond CLevelupContext::makeCondition(const std::string& key, engine::Object* value) const
{
    return readUpgradeCond(key, value);
}

// Only entries of the event type are counted here. Items and coins are noted when they are put in.
void CLevelupContext::updateObtainedInfo()
{
    const Ref<Dictionary> next = getLevelupConfigByLevel(getCurrentLevel() + 1);
    if (!next)
        return;
    for (const auto& [key, value] : *next)
    {
        const UpgradeCond condition = makeCondition(key, value);
        const std::string& event = condition.event.name;
        if (condition.type == kRequireEvent)
            addLevelupData(event.c_str(),
                           getEventProgress(condition, numberOf(m_levelupData->objectForKey(event)), isOtherSide()));
    }
}

void CLevelupContext::skip(const char* key, int missing)
{
    // addLevelupData() replaces the count, so the old one is added first: 3 noted and 2 missing
    // gives 5. The lookup is by text, as events and coins are stored.
    addLevelupData(key, numberOf(m_levelupData->objectForKey(key)) + missing);
}

static const auto binding =
    engine::ScriptClass<CLevelupContext, engine::Object>("Game", "CLevelupContext")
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
        .method("parseLevelupData", engine::overload<Zentik::IDataObject*>(&CLevelupContext::parseLevelupData))
        .method("parseLevelupConfig", engine::overload<const char*, int>(&CLevelupContext::parseLevelupConfig))
        .method("addLevelupData", &CLevelupContext::addLevelupData)
        .method("updateObtainedInfo", &CLevelupContext::updateObtainedInfo)
        .method("itemConsumedInLevelUp", &CLevelupContext::itemConsumedInLevelUp)
        .method("getDummyAreaBase", &CLevelupContext::getDummyAreaBase);
