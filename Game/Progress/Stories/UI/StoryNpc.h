#pragma once

#include <string>

namespace engine
{
class Node;
}

class TaskData;

/// The characters who tell stories, by the number that a story has.
enum StoryNpc : int
{
    StoryNpcGirl = 2,
    StoryNpcOfMission = 3, ///< a picture that comes with the mission
    StoryNpcGrandma = 4,
    StoryNpcMom = 5,
    StoryNpcDad = 6,
    StoryNpcGrandpa = 7
};

/// Null for those that neither the game nor a script knows: the boy stands in for them.
engine::Node* createStoryNpc(int npc);

/// The first story of the mission or time machine that a story belongs to.
int findFirstStoryOfMission(const TaskData& story);
/// The picture of that one's character; empty while it isn't on the device.
std::string findNpcPictureOfMission(const TaskData& story);
