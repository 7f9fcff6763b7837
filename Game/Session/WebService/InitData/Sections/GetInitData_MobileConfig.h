/*
 * Declares a stateless set of static readers that spread one server section over the game's shared
 * objects. parseDocuments takes the section apart and passes its nested objects to the parse
 * methods below, while the results live in the objects that those methods write to.
 */
#pragma once

namespace Zentik
{
// Only pointers to it are used here, so the full type isn't needed.
class IDataObject;
}

/// Reads the server's tuning values for this player.
class GetInitData_MobileConfig
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    /// What has a place of its own within the section, and the values after that.
    static void parseDocuments(Zentik::IDataObject* section);
    static void parseWatchConfig(Zentik::IDataObject* config);
    static void parseResourceServerConfig(Zentik::IDataObject* config);
    static void parseDiscountFlag(Zentik::IDataObject* config);
    static void parseSpecialCharacters(Zentik::IDataObject* config);
    static void parseOpenGraphConfig(Zentik::IDataObject* config);
    static void parseNeighborHarvest(Zentik::IDataObject* config);
    // Takes the "ad" entry of the setting manager, not a part of the section.
    static void parseAd(Zentik::IDataObject* config);
    static void parseLuaConfig(Zentik::IDataObject* config);
    static void parseNetConfig(Zentik::IDataObject* config);
    static void parseGiftPackagePlatformEnableInfo(Zentik::IDataObject* config);
    static void parseGiftPackageLanguageEnableInfo(Zentik::IDataObject* config);
    // This and parseFishingConfig get the whole section, since their keys stand at its top level.
    static void parseTrackingConfig(Zentik::IDataObject* config);
    static void parseFishingConfig(Zentik::IDataObject* config);
    static void parseTcpConfig(Zentik::IDataObject* config);
    static void parseCsRobotConfig(Zentik::IDataObject* config);
    static void parseQueueMethodConfig(Zentik::IDataObject* config);
};
