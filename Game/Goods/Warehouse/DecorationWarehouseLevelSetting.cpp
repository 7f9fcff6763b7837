/*
 * Turns the server's data into a level-up context and a table of capacities by level. The
 * constructor creates the context and hooks a callback to it, so the other methods use the context
 * without checking it. parse() empties both, then reads the levels and at last the capacities,
 * whose success decides the result. Questions about levels go to the context, and questions about
 * places go to the table.
 */
#include "Game/Goods/Warehouse/DecorationWarehouseLevelSetting.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Goods/Warehouse/DecorationWarhouseLevelUpCallBack.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"

using Zentik::IDataObject;

namespace
{
void logMissing(const char* message)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::WareHouse, message);
}
}

DecorationWarehouseLevelSetting::DecorationWarehouseLevelSetting()
{
    initLevelUpContext();
}

DecorationWarehouseLevelSetting::~DecorationWarehouseLevelSetting()
{
    // The context is reference-counted and may outlive this object, but the callback is destroyed
    // with it. Unhooking it keeps the context from calling an object that is gone.
    levelupContext->setFeatureLevelupCallback(nullptr);
}

CLevelupContext* DecorationWarehouseLevelSetting::initLevelUpContext()
{
    // The context is made once. Later calls return the same one, with its levels untouched.
    if (levelupContext)
        return levelupContext;
    levelupContext = engine::Ref<CLevelupContext>::adopt(new CLevelupContext);
    levelupContext->setInitLevel(0);
    levelupContext->setCurrentLevel(0);
    levelupContext->setFeatureLevelupCallback(getDecorationWarhouseCallback(levelupContext));
    return levelupContext;
}

DecorationWarhouseLevelUpCallBack*
DecorationWarehouseLevelSetting::getDecorationWarhouseCallback(CLevelupContext* context)
{
    // An existing callback is pointed at the new context instead of being replaced, so pointers to
    // it that were handed out stay valid.
    if (levelupCallback)
        levelupCallback->setLevelupContext(context);
    else
        levelupCallback = std::make_unique<DecorationWarhouseLevelUpCallBack>(context);
    return levelupCallback.get();
}

// What the server says

bool DecorationWarehouseLevelSetting::parse(IDataObject* data)
{
    // Cleared before the data is checked, so after a failure no old capacities remain and
    // getCapacity() gives -1 for every level.
    clear();
    if (!data || !data->isDictionary())
    {
        logMissing("parseDecorationWarehouseLevelSetting: missing");
        return false;
    }
    IDataObject* const setting = data->getObject("setting");
    if (!setting)
        return false;
    parseLevelUp(data);
    return parseDecorationWarehouseCapacity(setting->getObject("capacity"));
}

bool DecorationWarehouseLevelSetting::parseLevelUp(IDataObject* data)
{
    // parse() has cleared the context already, but this method is public and must also start
    // afresh when called alone.
    levelupContext->clear();
    if (IDataObject* const setting = data->getObject("setting"))
        levelupContext->parseLevelupConfig(setting->getObject("upgrade"));
    // Without a "level" entry, the current level stays as clear() and the configuration left it.
    if (IDataObject* const level = data->getObject("level"))
        levelupContext->setCurrentLevel(level->tryGetInt32());
    levelupContext->parseLevelupData(data->getObject("upgrading"));
    return true;
}

bool DecorationWarehouseLevelSetting::parseDecorationWarehouseCapacity(IDataObject* data)
{
    if (!data || !data->isArray())
    {
        logMissing("parseDecorationWarehouseCapacity: missing");
        return false;
    }
    // Collected in a local list first. When this method is called alone and the data is no array,
    // the earlier capacities survive.
    std::vector<int> places;
    for (IDataObject* const element : Zentik::DataElements(data))
        if (element)
            places.push_back(element->tryGetInt32());
    setCapacities(places);
    return true;
}

void DecorationWarehouseLevelSetting::clear()
{
    levelupContext->clear();
    capacities.clear();
}

// Levels

int DecorationWarehouseLevelSetting::getCapacity(int level) const
{
    // The level is the index. With capacities 10, 20 and 30, level 2 gives 30, while levels -1 and
    // 3 give -1. The check for negative levels has to come before the cast to size_t.
    return level < 0 || level >= static_cast<int>(capacities.size()) ? -1 : capacities[static_cast<size_t>(level)];
}

int DecorationWarehouseLevelSetting::getMaxLevel() const
{
    return levelupContext->getMaxLevel();
}

int DecorationWarehouseLevelSetting::getCurrentLevel() const
{
    return levelupContext->getCurrentLevel();
}

CLevelupContext* DecorationWarehouseLevelSetting::getLevelupContext() const
{
    return levelupContext.get();
}

AreaBase* DecorationWarehouseLevelSetting::getDummyAreabase()
{
    return levelupContext->getDummyAreaBase();
}
