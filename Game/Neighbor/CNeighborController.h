#pragma once

#include "Engine/Base/Object.h"

#include <string>

/// Leads the player to neighbours and back.
class CNeighborController : public engine::Object
{
public:
    /// Whose farm the player is on; empty at home.
    virtual const std::string& getLastVisitedNeighborUid() const { return m_lastVisitedNeighborUid; }
    virtual void setLastVisitedNeighborUid(const std::string& uid) { m_lastVisitedNeighborUid = uid; }
    /// The player has asked for the next neighbour.
    virtual bool getClickingVistNextNeighbor() const { return m_clickingVistNextNeighbor; }
    virtual void setClickingVistNextNeighbor(bool clicking) { m_clickingVistNextNeighbor = clicking; }

private:
    std::string m_lastVisitedNeighborUid;
    bool m_clickingVistNextNeighbor = false;
};
