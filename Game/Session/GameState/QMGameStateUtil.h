#pragma once

#include "Engine/Base/Object.h"

#include <rapidjson/fwd.h>

#include <deque>

class QMAction;
class SendQueue;
struct Possessions;

/// Writes the document that saves a batch of actions.
class QMGameStateUtil : public engine::Object
{
public:
    static QMGameStateUtil* instance();

    void makeActionsJSON(const SendQueue& queue, rapidjson::Document& document);
};

/// What is said once for the whole batch: the player, the device and the time.
void makeDataParam(const Possessions& possessions, rapidjson::Document& document, rapidjson::Value& batch);
/// The actions, in their order.
void makeDataActions(const std::deque<QMAction*>& actions, rapidjson::Document& document, rapidjson::Value& batch);
