#pragma once

#include <string>

namespace engine
{
class Array;
class Dictionary;
class Object;
}
namespace Zentik
{
class IDataObject;
}
class CWebService;
class DataBase;
class StoryData;
class SubTaskData;
class TaskData;
class UnlockStoryData;
class UpgradeMaterials;

/// Reads what several documents have in common. Wrong or missing parts are skipped.
class ParseHelper
{
public:
    /// Copies one value into a record.
    static void parseProperties(DataBase* record, const char* key, Zentik::IDataObject* value);

    /// Whether the server has refused something that the player did.
    static bool checkGameStateErrorInfo(Zentik::IDataObject* errors);
    static void processGameStateErrorInfo(CWebService* request, Zentik::IDataObject* errors);
    /// Hands a script feature its part of the document.
    static void parseFeature(Zentik::IDataObject* document, const char* name);
    static void parseOpenGraph(Zentik::IDataObject*) {}
    static bool checkForceUpdateWhenLoadNeighbor(Zentik::IDataObject*) { return false; }

    /// An engine array or dictionary, or null.
    static engine::Object* parseUpgradeMaterials(Zentik::IDataObject* document);
    static void parseUpgradeMaterials(Zentik::IDataObject* document, UpgradeMaterials& out);
    /// Puts the catalogue's texts into its records.
    static void mergeStoreLang();

    // Players

    /// From a profile. Players without a name share one.
    static std::string readPlayerName(Zentik::IDataObject* profile);
    /// The number of a picture, 0 for the one of the social network, -1 for none.
    static int readAvatar(Zentik::IDataObject* profile);
    /// Fills an array of PlayerData anew, or brings it up to date. False for what is no list.
    static bool parsePlayerListData(Zentik::IDataObject* list, engine::Array* players, bool replace);
    static bool parseNeighboursData(Zentik::IDataObject* list);
    static bool parseCloseFriendConfig(Zentik::IDataObject* config);
    /// Today's gifts and wishes.
    static void parseGiftHistory(Zentik::IDataObject* history);

    // Stories

    /// Fills a dictionary of TaskData by story id.
    static void parseTaskData(Zentik::IDataObject* document, engine::Dictionary* stories);
    /// Null for a story without attributes. Nobody owns it yet.
    static TaskData* parseOneTask(const char* storyId, Zentik::IDataObject* story);
    static bool parseTaskAttributes(Zentik::IDataObject* attributes, TaskData* task);
    static void parseTaskTasks(Zentik::IDataObject* tasks, TaskData* task);
    static void parseTaskNexts(Zentik::IDataObject* nexts, TaskData* task);
    static void parseTaskRewards(Zentik::IDataObject* rewards, TaskData* task);
    static void parseTaskResults(Zentik::IDataObject* results, TaskData* task);
    static void parseTaskExpandData(Zentik::IDataObject* expand, TaskData* task);
    static bool subTaskIdLess(const SubTaskData* first, const SubTaskData* second);
    /// How far the player is.
    static void fillStoryData(StoryData& progress, Zentik::IDataObject* document);
    static void fillUnlockStoryData(UnlockStoryData& progress, Zentik::IDataObject* document);
    /// Puts the texts into the stories.
    static void mergeStoryLang();

    // The farm's tiles

    static bool parseTileSetting(Zentik::IDataObject* settings);
    static bool parseTileHistory(Zentik::IDataObject* history);
    static void parseExpandStory(Zentik::IDataObject* progress);

    /// What can be combined on the home farm, and what is.
    static bool parseCombineObjInfo(Zentik::IDataObject* document);
};
