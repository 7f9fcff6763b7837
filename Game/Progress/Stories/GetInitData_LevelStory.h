#pragma once

namespace Zentik
{
class IDataObject;
}
class CLevelStoryData;

/// Reads the stories that levels bring.
class GetInitData_LevelStory
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    /// Both take the whole section.
    static void parseSetting(Zentik::IDataObject* section);
    static void parseHistory(Zentik::IDataObject* section);
    static void parseLevelStoryConfig(CLevelStoryData* story, Zentik::IDataObject* config);
};
