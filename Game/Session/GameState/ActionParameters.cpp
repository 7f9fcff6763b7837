#include "Game/Session/GameState/ActionParameters.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"

engine::Dictionary* actionParameters(std::initializer_list<std::pair<const char*, std::string>> texts)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    for (const auto& [name, text] : texts)
        parameters->setObject(engine::String::create(text), name);
    return parameters;
}
