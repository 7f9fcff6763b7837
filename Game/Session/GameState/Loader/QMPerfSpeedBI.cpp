/*
 * Collects durations by name and sends them as tracking requests, the shortest first, followed by
 * a summary with their total and facts about the device. addRecord() fills the map and
 * logPerf2BI() reads it without emptying it, so a recorder that is used again needs clearRecord()
 * in between. Durations travel as texts under "dt", and durationOf() turns them back into numbers.
 */
#include "Game/Session/GameState/Loader/QMPerfSpeedBI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Delegate/ClientInfoRequest.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/CStringHelper.h"

#include <algorithm>
#include <vector>

using Zentik::CStringHelper;

namespace
{
// A sum up to this counts as nothing measured, and the summary is left out.
constexpr float shortestTotal = 0.001f; ///< milliseconds
constexpr int tilesInMapSize = 4;

// The cast gives null for a missing entry as well as for one of another type, so both count as 0.
float durationOf(const engine::Dictionary& record)
{
    const auto* const text = dynamic_cast<const engine::String*>(record.objectForKey("dt"));
    return text ? text->toFloat() : 0;
}

void send(const std::string& category, engine::Dictionary* info)
{
    getApp()->getWebServiceProxy()->send(new ClientInfoRequest("clientInfoTrack", category.c_str(), info));
}

// Without a visited neighbour the summary goes out without these entries.
void addVisit(engine::Dictionary& summary)
{
    const PlayerData* const neighbor = controllers()->getNeighborController()->getVisitingNeighbor();
    if (!neighbor)
        return;
    const float size = GlobalData::instance()->getCurrentMapSize().width;
    summary.setObject(engine::String::create(neighbor->getUid()), "neighbor_snsid");
    summary.setObject(CStringHelper::getCStringFromInt(neighbor->getLevel()), "neighbor_level");
    // The cast cuts off a fraction: a width of 50 gives 12.5 and is reported as 12.
    summary.setObject(CStringHelper::getCStringFromInt(static_cast<int>(size / tilesInMapSize)), "neighbor_size");
}
}

void QMPerfSpeedBI::addRecord(const std::string& name, engine::Dictionary* record)
{
    if (!record || !record->objectForKey("dt"))
        return;
    // A new name gets an empty reference here, which is how the first record is told from later
    // ones.
    engine::Ref<engine::Dictionary>& known = m_records[name];
    // Only the duration adds up: 10 ms and 15 ms become 25, while the other entries stay those of
    // the first record. That record is the caller's own object, so the sum is written into it.
    if (known)
        known->setObject(CStringHelper::getCStringFromDouble(durationOf(*record) + durationOf(*known)), "dt");
    else
        known = record;
}

void QMPerfSpeedBI::logPerf2BI()
{
    if (!CWebService::isTokenValid() || !GlobalData::instance()->getConfigData()->getClientInfoTrackEnabled() ||
        m_name.empty())
        return;
    // The map is ordered by name, so sorting by duration needs a list. Its references lead to the
    // same dictionaries, and the "action" set below therefore stays in the kept records.
    std::vector<std::pair<std::string, engine::Ref<engine::Dictionary>>> records(m_records.begin(), m_records.end());
    // Stable, so records of equal duration stay in the order of their names.
    std::stable_sort(records.begin(), records.end(),
                     [](const auto& one, const auto& other)
                     { return durationOf(*one.second) < durationOf(*other.second); });
    float total = 0;
    for (const auto& [name, record] : records)
    {
        record->setObject(engine::String::create(name), "action");
        total += durationOf(*record);
        send(m_name, record);
    }
    if (total <= shortestTotal)
        return;

    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    engine::Dictionary* const summary = engine::Dictionary::create();
    summary->setObject(engine::String::create("load total time"), "action");
    summary->setObject(CStringHelper::getCStringFromDouble(total), "dt");
    summary->setObject(CStringHelper::getCStringFromInt(QMUtils::getTotalAppHeapMemorySize()), "ram");
    summary->setObject(engine::String::create(device.getDeviceModel()), "cpu");
    summary->setObject(engine::String::create(getApp()->getAppContext()->getAppMajorVersion()), "app_version");
    summary->setObject(engine::String::create(device.getCountryCode()), "country");
    if (m_name == "loading_visit")
        addVisit(*summary);
    send(m_name, summary);
}
