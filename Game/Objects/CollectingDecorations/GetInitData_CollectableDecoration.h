#pragma once

#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}
class CollectableDecorationData;

/// Reads the decorations that visitors clean and the player collects.
class GetInitData_CollectableDecoration
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseSetting(Zentik::IDataObject* setting);
    static void parseData(Zentik::IDataObject* data);
    static void parseDecorationData(Zentik::IDataObject* decoration, CollectableDecorationData& out);
    /// Appends the uids of those who cleaned.
    static void parseCleanHistoryData(Zentik::IDataObject* history, std::vector<std::string>& out);
};
