/*
 * Owns the airship as a child, tells it whether to carry the activity sign, and starts its flight
 * with a sound. The airship asks back here for the offset at which its return begins.
 */
#include "Game/Objects/OuterMap/AirShipAnimationManager.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Objects/OuterMap/AirShipAnimation.h"
#include "Game/Session/Application/GameApplication.h"

AirShipAnimationManager* AirShipAnimationManager::create()
{
    return engine::make<AirShipAnimationManager>();
}

bool AirShipAnimationManager::init()
{
    AirShipAnimation* const airship = AirShipAnimation::create();
    if (!airship)
        return false;
    m_airship = airship;
    airship->setDelegate(this);
    addChild(airship);
    // Brings the sign in line with the flag at once, whatever the layout shows by default.
    airship->setActivityVisible(m_isActivity);
    return true;
}

void AirShipAnimationManager::setActivity(bool on)
{
    m_isActivity = on;
    if (m_airship)
        m_airship->setActivityVisible(on);
}

void AirShipAnimationManager::flyAwayOneShip()
{
    if (!m_airship)
        return;
    getApp()->getAudioService()->playEffect("transfer_plane_away.mp3");
    m_airship->setVisible(true);
    m_airship->flyAway();
}
