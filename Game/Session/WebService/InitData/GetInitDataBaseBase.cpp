/*
 * Feeds sections of a server reply into the game's shared controllers and player data. A table of
 * keys and parsers drives the reading: parseAll finds each section, hands it to its parser and
 * stops once the request has an error. The parsers hold no state, so what they read lives on in
 * the barn, the task service, the player data and the recorder. Some empty their target before
 * looking at the section, others leave it alone when the section is missing, and that difference
 * matters when a reply is incomplete.
 */
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/CStateRecorder.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Util/NearestInt.h"

#include <cstdlib>
#include <string>
#include <vector>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

GetInitDataBaseBase::GetInitDataBaseBase()
{
    controllers()->getNeighborController()->setLastVisitedNeighborUid("");
}

bool GetInitDataBaseBase::parseAll(std::span<const Section> sections, IDataObject* data, const CWebService& request)
{
    for (const auto& [key, parse] : sections)
    {
        parse(key ? Zentik::getMember(data, key) : data);
        // Asked after each parser, since a parser reports failure through the request and not by a
        // return value. If the second of three sections fails, the third is not read, but what the
        // first two stored stays.
        if (request.hasError())
            return false;
    }
    return true;
}

void GetInitDataBaseBase::parseLabBarn(IDataObject* section)
{
    if (section && section->isDictionary())
        LabBarnController::instance()->parseData(section);
}

// The barn is cleared before the section is checked, so goods from an earlier reply never mix with
// new ones. Without a usable section it returns with the barn cleared and onEnter not called.
void GetInitDataBaseBase::parseStorageData(IDataObject* section)
{
    BarnController* const barn = controllers()->getBarnController();
    barn->clear();
    engine::Dictionary* const goods = barn->getProductDictByScene(SceneTypeDefault);
    if (!goods || !section || !section->isDictionary())
        return;
    internalParseStorageData(section, goods);
    barn->onEnter();
}

void GetInitDataBaseBase::internalParseStorageData(IDataObject* section, engine::Dictionary* products)
{
    // A member "12": 5 looks up store item 12, makes a ProduceData with the number 5 and files it
    // under the text "12". Ids that the store data does not know are skipped. The section must
    // already be known to be a dictionary.
    for (const auto [id, count] : DataMembers(section))
    {
        StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(id));
        if (!item)
            continue;
        const auto goods = engine::Ref<ProduceData>::adopt(new ProduceData(item));
        goods->setNum(count->tryGetInt32());
        products->setObject(goods.get(), id);
    }
}

void GetInitDataBaseBase::parseStoryData(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    // Gathered first and handed over in one call. An empty dictionary therefore passes on an empty
    // list, while a missing section leaves the task service untouched.
    std::vector<StoryData> stories;
    for (const auto [id, progress] : DataMembers(section))
    {
        const bool isNew = progress->isArray() && progress->arraySize() == 0; // an empty object comes as []
        if (!progress->isDictionary() && !isNew)
            continue;
        StoryData& story = stories.emplace_back();
        story.id = id;
        ParseHelper::fillStoryData(story, progress);
    }
    CTaskService::instance()->onGotTaskData(stories);
}

void GetInitDataBaseBase::parseFishingBaitFavData(IDataObject* section)
{
    BarnController* const barn = controllers()->getBarnController();
    barn->clearFavoriteBarn(); // They may be another player's.
    for (IDataObject* const id : DataElements(section))
        barn->addFavoriteBarn(id->tryGetInt32());
}

void GetInitDataBaseBase::parseMachineMastery(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // Cleared only once the section has proved usable: machines that the reply leaves out lose
    // their level, but a reply without the section changes nothing.
    player->clearMachineMastery();
    for (const auto [machine, level] : DataMembers(section))
        player->setMachineMastery(std::atoi(machine), level->tryGetInt32());
}

bool GetInitDataBaseBase::tellsOfPlayer(IDataObject* data)
{
    return data && data->isDictionary() && data->dictSize() > 0;
}

// Reads through data without a check, so callers must have asked tellsOfPlayer first, as
// parseUserInfo does.
void GetInitDataBaseBase::parsePlayerNumbers(IDataObject* data)
{
    // All these setters take one int, so a key and a member pointer are enough for the loop below.
    // Values are read as 64 bits because 3,000,000,000 coins would not fit an int, and nearestInt
    // brings them to the setter's type.
    struct Number
    {
        const char* key;
        void (PlayerData::*set)(int);
    };
    static constexpr Number numbers[] = {
        {"order_points", &PlayerData::setOrderPoints},
        {"coins", &PlayerData::setGold},
        {"level", &PlayerData::setLevel},
        {"experience", &PlayerData::setExperience},
        {"op", &PlayerData::setOP},
        {"reward_points", &PlayerData::setMoney},
        {"trade_currency", &PlayerData::setTradeCurrency},
        {"gas", &PlayerData::setGasCount},
        {"dp", &PlayerData::setDevelopPoints},
    };
    GlobalData* const session = GlobalData::instance();
    // The server may add to a fortune that is as large as the game can count. It must not be read as none, or as debts.
    for (const auto& [key, set] : numbers)
        (session->getPlayerData()->*set)(nearestInt(data->tryGetInt64(key)));
    // The level is the server's now, whatever was to be compared before.
    session->setSavedLevelDiff(0);
    session->setIsWaittingForServerLevelInfo(false);
}

void GetInitDataBaseBase::parseCruises(IDataObject* section)
{
    if (section)
        CruiserLevelupController::sharedInstance()->parseLevelUp(section->getObject("setting"));
}

// Each kind has two rows, one per count. With {"kettle": {"25": 3}} the normal kettles become 3
// and the super ones 0, while fertilizers and saws keep their counts.
void GetInitDataBaseBase::parseFarmAides(IDataObject* aides)
{
    struct Aide
    {
        const char* kind;
        const char* key;
        void (PlayerData::*set)(int);
    };
    static constexpr Aide kinds[] = {
        {"kettle", "25", &PlayerData::setNormalKettleCount},
        {"kettle", "100", &PlayerData::setSuperKettleCount},
        {"fertilizer", "25", &PlayerData::setNormalFertilizerCount},
        {"fertilizer", "100", &PlayerData::setSuperFertilizerCount},
        {"saw", "1", &PlayerData::setNormalSawCount},
        {"saw", "2", &PlayerData::setSuperSawCount},
    };
    for (const auto& [kind, key, set] : kinds)
    {
        IDataObject* const counts = Zentik::getMember(aides, kind);
        if (counts && counts->isDictionary())
            (GlobalData::instance()->getPlayerData()->*set)(counts->tryGetInt32(key, 0));
    }
}

void GetInitDataBaseBase::parseVipConfig(IDataObject* data)
{
    VipConfig::inst()->parse(data);
}

void GetInitDataBaseBase::parseLandMark(IDataObject* data)
{
    CStateRecorder& recorder = CStateRecorder::instance();
    // The old records go first, so a reply without landmarks leaves none. Ids that are not 32-bit
    // integers are skipped, and 7 is recorded as the text "7".
    recorder.clearSelfRecord();
    recorder.removeRecords();
    for (IDataObject* const id : DataElements(Zentik::getMember(data, "landmark")))
        if (id->isInt32())
            recorder.addSelfRecord(std::to_string(id->getInt32(0)), "0");
}
