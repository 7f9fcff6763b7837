#pragma once

#include <functional>
#include <span>

namespace engine
{
class Dictionary;
}
namespace Zentik
{
class IDataObject;
}
class CWebService;

/// The small sections that the home farm's data and the second farm's have in common. Missing ones are skipped.
class GetInitDataBaseBase
{
public:
    /// The neighbour who was visited last is forgotten.
    GetInitDataBaseBase();

    void parseLabBarn(Zentik::IDataObject* section);
    void parseStorageData(Zentik::IDataObject* section);
    /// Fills a dictionary of products by item id.
    void internalParseStorageData(Zentik::IDataObject* section, engine::Dictionary* products);
    void parseStoryData(Zentik::IDataObject* section);
    void parseFishingBaitFavData(Zentik::IDataObject* section);
    void parseMachineMastery(Zentik::IDataObject* section);
    /// An empty section would turn the player into one who owns nothing, and the next save would say so.
    static bool tellsOfPlayer(Zentik::IDataObject* data);
    static void parsePlayerNumbers(Zentik::IDataObject* data);
    static void parseCruises(Zentik::IDataObject* section);
    /// The tools among the player's things. A kind that is missing keeps its counts.
    static void parseFarmAides(Zentik::IDataObject* aides);
    /// These two take the whole data.
    void parseVipConfig(Zentik::IDataObject* data);
    void parseLandMark(Zentik::IDataObject* data);

protected:
    struct Section
    {
        const char* key; ///< null for the whole data
        std::function<void(Zentik::IDataObject*)> parse;
    };
    /// Reads them in their order, missing ones as null, until the request gets an error. False then.
    static bool parseAll(std::span<const Section> sections, Zentik::IDataObject* data, const CWebService& request);
};
