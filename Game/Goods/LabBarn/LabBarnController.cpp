#include "Game/Goods/LabBarn/LabBarnController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

using engine::Array;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
constexpr const char* script = "labBarn/controller.lua";
constexpr const char* booksKind = "skill_book";

ProduceData* asGoods(engine::Object* entry)
{
    return static_cast<ProduceData*>(entry);
}

/// Null, and then nothing is found in it, for an unknown item.
StoreData* getItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

/// Text of any case; a null or empty one fits all.
void appendByName(Array* goods, const Array& shelf, const char* text)
{
    if (!goods)
        return;
    const std::string word = GameUtil::preprocessKeyWord(text ? text : "");
    for (engine::Object* const entry : shelf)
        if (GameUtil::preprocessKeyWord(asGoods(entry)->getName()).find(word) != std::string::npos)
            goods->addObject(entry);
}

void readLevels(IDataObject* section, std::map<int, int>& values)
{
    for (const auto [level, value] : DataMembers(section))
        values[std::atoi(level)] = value->tryGetInt32();
}

const OnPlayerChange forgetGoods([] { LabBarnController::instance()->parseData(nullptr); });
}

LabBarnController* LabBarnController::instance()
{
    static Zentik::Lasting<LabBarnController> one;
    return one.get();
}

LabBarnController::LabBarnController()
{
    clearData();
}

LabBarnController::~LabBarnController() = default;

// What the server has

void LabBarnController::parseData(IDataObject* data)
{
    clearData();
    parsing = true;
    parseLabSetting(getMember(data, "setting"));
    parseLabData(getMember(data, "data"));
    parsing = false;
}

void LabBarnController::parseLabSetting(IDataObject* setting)
{
    if (!setting || !setting->isDictionary())
        return;
    levelupContext = engine::Ref<CLevelupContext>::adopt(new CLevelupContext);
    levelupContext->setFeatureLevelupCallback(this);
    levelupContext->parseLevelupConfig(getMember(setting, "upgrade"));
    maxLevelNum = levelupContext->getMaxLevel();
    readLevels(getMember(setting, "capacity"), capacityByLevel);
    readLevels(getMember(setting, "appearance"), appearanceByLevel);
    for (IDataObject* const text : DataElements(getMember(setting, "whitelist")))
        whiteList.emplace_back(text->getString());
}

void LabBarnController::parseLabData(IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    if (IDataObject* const level = getMember(data, "level"))
        currentLevel = level->tryGetInt32();
    if (levelupContext)
    {
        levelupContext->setCurrentLevel(currentLevel);
        IDataObject* const progress = getMember(data, "upgrade");
        if (progress && progress->isDictionary())
            levelupContext->parseLevelupData(progress);
    }
    for (const auto [id, count] : DataMembers(getMember(data, "items")))
        addItems(std::atoi(id), count->tryGetInt32(), true);
}

void LabBarnController::clearData()
{
    capacityByLevel.clear();
    appearanceByLevel.clear();
    whiteList.clear();
    currentLevel = 1;
    levelupContext = nullptr;
    products = Array::create();
    skillBooks = Array::create();
}

// What is in it

Array* LabBarnController::getShelf(const StoreData& item) const
{
    return item.isSkillBook() ? skillBooks : products;
}

ProduceData* LabBarnController::findGoods(int itemId) const
{
    const StoreData* const item = getItem(itemId);
    if (!item)
        return nullptr;
    for (engine::Object* const entry : *getShelf(*item))
        if (asGoods(entry)->getId() == itemId)
            return asGoods(entry);
    return nullptr;
}

void LabBarnController::addToShelf(StoreData& item, int count)
{
    if (ProduceData* const goods = findGoods(item.getId()))
    {
        goods->setNum(nearestInt(int64_t{goods->getNum()} + count));
        return;
    }
    const auto goods = engine::Ref<ProduceData>::adopt(new ProduceData(&item));
    goods->setNum(count);
    getShelf(item)->addObject(goods);
}

int LabBarnController::addItems(int itemId, int count, bool animate)
{
    StoreData* const item = getItem(itemId);
    if (!item)
        return 0;
    const int used = getCurrentUsed();
    const int volume = getBarnVolume();
    const int added = item->isSkillBook() || parsing ? count : std::min(count, volume - used);
    if (added < 1)
        return 0;
    addToShelf(*item, added);
    if (animate && !parsing)
        flyToBarnLayer(used, used + added, volume, itemId, 1);
    getApp()->getLuaService()->executeLabBarnProductChangedCallback(itemId);
    return added;
}

int LabBarnController::addItemsToAllBarn(int itemId, int count, bool animate)
{
    StoreData* const item = getItem(itemId);
    if (!item)
        return 0;
    if (isRareSeedsPlant(item))
        return addRareSeeds(itemId, count);
    if (item->isInLabBarn())
        return addItems(itemId, count, animate);
    return controllers()->getBarnController()->addProductToStore(itemId, count);
}

int LabBarnController::removeItems(int itemId, int count)
{
    const int held = getItemCount(itemId);
    if (held < 1 || count < 1)
        return 0;
    StoreData* const item = getItem(itemId);
    removeItemFromArray(item, count, getShelf(*item));
    return std::min(held, count);
}

int LabBarnController::removeItemsFromAllBarn(int itemId, int count)
{
    StoreData* const item = getItem(itemId);
    if (!item)
        return 0;
    if (item->isInLabBarn())
        return removeItems(itemId, count);
    BarnController* const barn = controllers()->getBarnController();
    const int taken = std::min(count, barn->getProductCount(itemId));
    if (taken < 1)
        return 0;
    barn->deductProductFromStore(itemId, taken);
    return taken;
}

int LabBarnController::removeItemFromArray(StoreData* item, int count, Array* goods)
{
    const engine::Ref<ProduceData> entry(findGoods(item->getId()));
    if (!entry)
        return 0;
    if (count < entry->getNum())
        entry->setNum(entry->getNum() - count);
    else
        goods->removeObject(entry);
    getApp()->getLuaService()->executeLabBarnProductChangedCallback(item->getId());
    return entry->getSellFor();
}

int LabBarnController::getItemCount(int itemId)
{
    const ProduceData* const goods = findGoods(itemId);
    return goods ? goods->getNum() : 0;
}

int LabBarnController::getItemCountInAllBarn(int itemId)
{
    const ProduceData* const goods = getProductDataFromAllBarn(itemId);
    return goods ? goods->getNum() : 0;
}

ProduceData* LabBarnController::getProductDataFromAllBarn(int itemId)
{
    const StoreData* const item = getItem(itemId);
    if (!item)
        return nullptr;
    return item->isInLabBarn() ? findGoods(itemId) : controllers()->getBarnController()->getProductData(itemId);
}

int LabBarnController::getProductCountFromAllBarn(int itemId)
{
    const StoreData* const item = getItem(itemId);
    if (!item)
        return 0;
    if (!item->isInLabBarn())
        return controllers()->getBarnController()->getCountOfAllScene(itemId);
    return item->isSkillBook() ? 0 : getItemCount(itemId);
}

int LabBarnController::getCurrentUsed()
{
    int used = 0;
    for (engine::Object* const entry : *products)
        used += asGoods(entry)->getNum();
    return used;
}

int LabBarnController::getBarnVolume()
{
    const auto found = capacityByLevel.find(currentLevel);
    return found == capacityByLevel.end() ? 1 : found->second;
}

int LabBarnController::getAvailableCapacity()
{
    return std::max(0, getBarnVolume() - getCurrentUsed());
}

void LabBarnController::getProductLists(Array* goods, const char* text)
{
    appendByName(goods, *products, text);
}

void LabBarnController::getBooksLists(Array* goods, const char* text)
{
    appendByName(goods, *skillBooks, text);
}

void LabBarnController::getProductListsByKind(Array* goods, const char* kind, int star)
{
    if (!goods)
        return;
    const std::string wanted = kind ? kind : "";
    const bool areBooks = wanted == booksKind;
    const std::string tab = areBooks ? "" : GameUtil::getLowerCase(wanted);
    for (engine::Object* const entry : *(areBooks ? skillBooks : products))
    {
        const ProduceData& item = *asGoods(entry);
        if ((!star || item.getIntValue("star") == star) && (tab.empty() || tab == item.getStringValue("barn_tab")))
            goods->addObject(entry);
    }
}

std::string LabBarnController::getWhiteList()
{
    std::string joined;
    for (const std::string& text : whiteList)
        joined += (joined.empty() ? "" : ",") + text;
    return joined;
}

// Selling

bool LabBarnController::sellItems(int itemId, int count)
{
    const ProduceData* const goods = findGoods(itemId);
    // What brings nothing stays: the server would not hear of it.
    if (!goods || count < 1 || goods->getNum() < count || goods->getSellFor() < 1)
        return false;
    StoreData* const item = getItem(itemId);
    const int coins = nearestInt(int64_t{count} * removeItemFromArray(item, count, getShelf(*item)));
    GlobalData::instance()->addGold(coins);

    const std::string id = std::to_string(itemId);
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(actionParameters({{id.c_str(), std::to_string(count)}}), "sell_list");
    saveFarmAction("sterileBoxSell", parameters);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "sterile_box", coins));
    getApp()->getEventCenter()->sigGameEvent(QMEvent("sell_items", id, count));
    getApp()->getLuaService()->executeOnSheepOrderProgress(itemId, count);
    return true;
}

bool LabBarnController::sellItemsFromAllBarn(int itemId, int count)
{
    const StoreData* const item = getItem(itemId);
    if (item && item->isInLabBarn())
        return sellItems(itemId, count);
    BarnController* const barn = controllers()->getBarnController();
    ProduceData* const goods = barn->getProductData(itemId);
    if (!goods || goods->getNum() < count)
        return false;
    barn->sellItemInBarn(goods, count);
    return true;
}

// The scripts' window

void LabBarnController::flyToBarnLayer(int usedBefore, int usedAfter, int capacity, int itemId, float scale)
{
    CLuaHelper::executeGlobalFunction(script, "LabBarController_playFlyToLabBarnAnimation",
                                      {usedBefore, usedAfter, capacity, itemId, static_cast<double>(scale)});
}

engine::Point LabBarnController::getLabBarnAnimPos(bool first, bool second)
{
    CLuaHelper::Values place;
    CLuaHelper::executeGlobalFunction(script, "LabBarController_getBarnIconPos", {second, first}, place, 2);
    if (place.size() == 2)
        return {CLuaHelper::getFloatValue(place[0]), CLuaHelper::getFloatValue(place[1])};
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    return {graphics->adjustedX(362), graphics->adjustedY(256)};
}

void LabBarnController::setOpenFromMap(bool fromMap)
{
    CLuaHelper::executeGlobalFunction(script, "LabBarController_setIsOpenFromMap", {fromMap});
}

bool LabBarnController::getOpenFromMap()
{
    return CLuaHelper::askBool(script, "LabBarController_getIsOpenFromMap");
}
