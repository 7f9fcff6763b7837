#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Array;
}

// Whoever looks for a player waits behind a loading screen for a signal. That screen goes with any end of the request.

/// Looks a player up by the farm id that players show each other.
class GetPlayerByDisplayId : public CWebService
{
public:
    explicit GetPlayerByDisplayId(const char* displayId);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    /// Nobody was found.
    bool process(const char* text) override;
    void processError() override;
};

/// Asks the server to add players as neighbours.
class AddNeighbor : public CWebService
{
public:
    /// Engine strings with the players' uids, and where the wish comes from: "farm_id", "recommend_list" or "other".
    AddNeighbor(engine::Array* uids, const char* from);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
};

/// Tells the server who invited this player.
class InviteFriend : public CWebService
{
public:
    explicit InviteFriend(const char* inviterId);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void processError() override;
};
