#pragma once

#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}
class CMysteryStoreConfig;

/// Reads the trades of the mystery store, one kind of token after the other. False for what isn't as it should be.
class MysteryStoreParseHelper
{
public:
    bool parseMysterySetting(const std::string& kind, Zentik::IDataObject* trades, Zentik::IDataObject* deleted);
    bool parseMysteryData(const std::string& kind, Zentik::IDataObject* trades);
    bool parseMysteryHistory(const std::string& kind, Zentik::IDataObject* trades);
    bool parseMysteryConfig(Zentik::IDataObject* trade, CMysteryStoreConfig& out);

protected:
    std::vector<std::string> m_kinds = {"yellow", "blue",     "green",    "general", "purple",
                                        "red",    "festival", "cruisers", "vip"};
};
