/*
 * Drives a weather through its phases: the onState methods set the phase and call its hook, and
 * updateWeather() moves on when the phase's own tick returns true. A null phase gives an empty
 * subtype, by which WeatherLayer knows the end.
 */
#include "Game/UI/Fx/Weather/WeatherBase.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
// Phases are compared by address, so m_phase must hold one of these pointers or null, not another
// string with the same text.
constexpr const char* entering = "Enter";
constexpr const char* playing = "Execute";
constexpr const char* leaving = "Leave";
}

void WeatherBase::updateWeather()
{
    tick();
    // At most one phase ends in a tick, so a kind that keeps the default ticks lasts three.
    if (m_phase == entering && tickEnter())
        onStateExecute();
    else if (m_phase == playing && tickExecute())
        onStateLeave();
    else if (m_phase == leaving && tickLeave())
        m_phase = nullptr;
}

std::string WeatherBase::getSubType() const
{
    return m_phase ? std::string(m_type) + m_phase : std::string();
}

bool WeatherBase::begin(const char* phase)
{
    return std::exchange(m_phase, phase) != phase;
}

void WeatherBase::onStateEnter()
{
    if (begin(entering))
        enter();
}

void WeatherBase::onStateExecute()
{
    if (begin(playing))
        execute();
}

void WeatherBase::onStateLeave()
{
    if (begin(leaving))
        leave();
}

void playWeatherSound(const char* name, bool loop)
{
    // Just one sound ID is kept, so the old sound has to stop before its ID is overwritten.
    stopWeatherSound();
    GlobalData::instance()->setWeatherSoundID(getApp()->getAudioService()->playEffect(name, loop));
}

void stopWeatherSound()
{
    getApp()->getAudioService()->stopEffect(GlobalData::instance()->getWeatherSoundID());
    GlobalData::instance()->setWeatherSoundID(Zentik::CAudioService::nothingPlayed);
}
