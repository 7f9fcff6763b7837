#pragma once

#include "Game/Goods/Shop/TokenStore/MysteryStoreParseHelper.h"

/// Reads the mystery store and the player's tokens.
class GetInitData_MysteryStore : public MysteryStoreParseHelper
{
public:
    void parse(Zentik::IDataObject* section);

protected:
    bool parseMysteryStoreData(Zentik::IDataObject* section);
    /// The counts that the player has stay when those here can't be read.
    bool parseTokenData(Zentik::IDataObject* section);

private:
    /// One kind, whose offers lie in one of two documents. True when there are none, too.
    bool parseKind(const std::string& kind, Zentik::IDataObject* section, Zentik::IDataObject* offers);
};
