#pragma once

namespace Zentik
{
class IDataObject;
}
class CTLMissionData;

/// Reads the missions that run for a time.
class GetInitData_TimeLimitedMission
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseTLMission(Zentik::IDataObject* section);
    static void parseLimiteStoryDataConfig(CTLMissionData* mission, Zentik::IDataObject* config);
};
