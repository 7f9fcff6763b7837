#pragma once

#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"

/// Fetches the stories' texts in the player's language.
class GetStoryLang : public IncrementUpdatable
{
public:
    GetStoryLang();

    void internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes) override;
    engine::Object* parseItem(const char* id, Zentik::IDataObject* texts) override;
};
