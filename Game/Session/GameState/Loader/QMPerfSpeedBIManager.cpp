/*
 * Times steps by name and step, where several steps of one name may overlap. Each stopped step
 * goes to the recorder of its name, which reports and is cleared when no step of that name is
 * running any more.
 */
#include "Game/Session/GameState/Loader/QMPerfSpeedBIManager.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Library/Util/CStringHelper.h"

void QMPerfSpeedBIManager::startRecord(const char* name, const char* step)
{
    // A timer that is already there is left as it is, with its records.
    if (name && step)
        m_timers.try_emplace(name, name).first->second.running[step].start();
}

void QMPerfSpeedBIManager::stopRecord(const char* name, const char* step)
{
    const auto found = m_timers.find(name ? name : "");
    if (found == m_timers.end())
        return;
    Timer& timer = found->second;
    const auto meter = timer.running.find(step ? step : "");
    if (meter == timer.running.end())
        return;

    meter->second.stop();
    engine::Dictionary* const record = engine::Dictionary::create();
    record->setObject(Zentik::CStringHelper::getCStringFromDouble(meter->second.getDeltaMS()), "dt");
    // Has to come before the erase, which destroys the key that is passed here.
    timer.recorder.addRecord(meter->first, record);
    timer.running.erase(meter);
    if (!timer.running.empty())
        return;
    timer.recorder.logPerf2BI();
    timer.recorder.clearRecord();
}
