#pragma once

#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"

/// Fills the task service's stories.
class GetStoryData : public IncrementUpdatable
{
public:
    GetStoryData();
    GetStoryData(const char* configName, const char* requestType);

    void internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes) override;
    engine::Object* parseItem(const char* id, Zentik::IDataObject* story) override;
};

/// The part of the stories that is the same in all languages.
class GetStoryOri : public GetStoryData
{
public:
    GetStoryOri() : GetStoryData("story_ori", "getStoryOri") {}
};
