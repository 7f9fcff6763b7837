#pragma once

#include "Engine/Scene/Node.h"

class AirShipAnimation;

/// Holds the station's airship and sends it away.
class AirShipAnimationManager : public engine::Node
{
public:
    /// Null when the airship cannot be made.
    static AirShipAnimationManager* create();
    bool init() override;

    /// Whether the airship carries the sign of an activity.
    void setActivity(bool on);
    /// Where a new airship starts.
    void setAirshipOffset(const engine::Point& offset) { m_airshipOffset = offset; }
    const engine::Point& getAirshipOffset() const { return m_airshipOffset; }
    void flyAwayOneShip();

private:
    bool m_isActivity = false;
    engine::Weak<AirShipAnimation> m_airship;
    engine::Point m_airshipOffset;
};
