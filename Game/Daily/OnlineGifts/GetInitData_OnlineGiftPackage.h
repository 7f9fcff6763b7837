#pragma once

namespace Zentik
{
class IDataObject;
}
class COnlineGiftPackageConfig;
class COnlineGiftPackageData;

/// Reads the gifts for time spent in the game.
class GetInitData_OnlineGiftPackage
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static bool parseOnlineGiftPackageData(Zentik::IDataObject* data, COnlineGiftPackageData& out);
    static bool parseOnlineGiftPackageConfig(Zentik::IDataObject* config, COnlineGiftPackageConfig& out);
};
