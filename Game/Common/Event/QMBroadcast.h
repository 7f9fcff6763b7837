#pragma once

#include "Engine/Base/Object.h"
#include "Game/Common/Event/Broadcast.h"
#include "Game/Common/Phoenix.h"

/// The game's broadcast centre. Panels tell the tutorial on "tutorial" what the player does, tasks are told on "task".
class QMBroadcast : public Broadcast<engine::Object*>, public Phoenix<QMBroadcast>
{
public:
    /// Nothing goes to "tutorial" unless a tutorial runs.
    void send(const std::string& key, engine::Object* payload) override;
    /// To "tutorial" even then, and to no other channel.
    void alwaysSendMsg(const std::string& key, engine::Object* payload);
    void sendScriptCallback(const std::string& key, int handler, engine::Object* payload) override;
};
