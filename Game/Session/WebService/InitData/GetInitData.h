#pragma once

#include "Game/Session/WebService/InitData/GetInitDataBase.h"

/// Loads the player's farm when the game starts.
class GetInitData : public GetInitDataBase
{
public:
    GetInitData(const char* udid, const char* gcid, const char* snsid);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void resetShortcuts() {}
};
