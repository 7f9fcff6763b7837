#pragma once

#include "Game/WebService/InitData/Sections/MysteryStoreParseHelper.h"

/// Reads the mystery store and the player's tokens.
class GetInitData_MysteryStore : public MysteryStoreParseHelper
{
public:
    void parse(Zentik::IDataObject* section);

protected:
    bool parseMysteryStoreData(Zentik::IDataObject* section);
    bool parseTokenData(Zentik::IDataObject* section);
};
