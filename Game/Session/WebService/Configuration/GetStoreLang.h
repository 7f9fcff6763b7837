#pragma once

#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"

/// Fetches the catalogue's texts in the player's language.
class GetStoreLang : public IncrementUpdatable
{
public:
    GetStoreLang();

    void internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes) override;
    engine::Object* parseItem(const char* id, Zentik::IDataObject* texts) override;
};
