#pragma once

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <string>

/// What a farm action of fishing tells the server, in the order in which it is added.
class FishingParameters
{
public:
    void add(const char* name, const std::string& text) { m_parameters->setObject(engine::String::create(text), name); }
    void add(const char* name, int number) { add(name, std::to_string(number)); }
    void save(const char* method, int itemId = 0, int count = 1)
    {
        QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, m_parameters, itemId, count,
                                                      true);
    }

private:
    engine::Dictionary* const m_parameters = engine::Dictionary::create();
};
