/*
 * Takes the reply parsed or as text, and remembers the player's choice until it comes.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}

/// Answers a neighbour request.
class AcceptNeighborWish : public CWebService
{
public:
    AcceptNeighborWish(const char* requesterUid, bool accept);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    bool process(const char* text) override;

private:
    void tellTasks();

    // Kept because only an acceptance raises the event.
    bool m_isAccepted;
};
