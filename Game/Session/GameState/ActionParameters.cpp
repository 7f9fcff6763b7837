/*
 * Packs pairs of name and text into an engine dictionary and passes it to the game state
 * controller as a generic action.
 */
#include "Game/Session/GameState/ActionParameters.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Session/GameState/QMGameStateController.h"

engine::Dictionary* actionParameters(std::initializer_list<std::pair<const char*, std::string>> texts)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    // setObject takes the value first and the name second, the reverse of the pair.
    for (const auto& [name, text] : texts)
        parameters->setObject(engine::String::create(text), name);
    return parameters;
}

void saveFarmAction(const char* method, engine::Dictionary* parameters, int countedItem)
{
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, parameters, countedItem, 1, true);
}

void saveFarmAction(const char* method, std::initializer_list<std::pair<const char*, std::string>> texts,
                    int countedItem)
{
    // An empty list still gives a dictionary, not the null that the other overload has as its
    // default.
    saveFarmAction(method, actionParameters(texts), countedItem);
}
