/*
 * Rebuilds the task service's story texts from a fetched document as nested dictionaries, by story
 * id and then by text key. internalProcess sends each member through parseItem, between the base
 * class's pre and post steps. Without a data section the present texts stay.
 */
#include "Game/Progress/Stories/GetStoryLang.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Progress/Stories/CTaskService.h"

GetStoryLang::GetStoryLang() : IncrementUpdatable("story_lang", "getStoryLang") {}

void GetStoryLang::internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes)
{
    Zentik::IDataObject* const data = getItems(document, "Story Lang data is invalid for missing data section.");
    if (!data)
        return;
    internalProcessPre(document, changes);
    engine::Dictionary* const texts = CTaskService::instance()->getStoryLangDict();
    texts->removeAll();
    for (const auto [id, value] : Zentik::DataMembers(data))
        texts->setObject(parseItem(id, value), id);
    internalProcessPost(document, changes, texts);
}

// The id goes unused because internalProcess files the result under it.
engine::Object* GetStoryLang::parseItem(const char*, Zentik::IDataObject* texts)
{
    engine::Dictionary* const story = engine::Dictionary::create();
    for (const auto [key, value] : Zentik::DataMembers(texts))
        story->setObject(engine::String::create(value->getString()), key);
    return story;
}
