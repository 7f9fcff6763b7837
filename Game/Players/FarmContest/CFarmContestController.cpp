/*
 * Stores a contest entry as a JSON file in the entry's own folder and reads it back. The entry
 * works out the folder from its round and sns id, so both must be set before getFolder is called.
 * Saving goes from entry to dictionary to JSON document to text.
 */
#include "Game/Players/FarmContest/CFarmContestController.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Players/FarmContest/CFarmContestEntry.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Files/IFileManager.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

using engine::Ref;

namespace
{
constexpr const char* entryFile = "fc.dat";
}

CFarmContestEntry* CFarmContestController::loadEntryFromCache(const char* snsid, int round)
{
    if (!snsid || !*snsid || round < 1)
        return nullptr;
    const auto entry = Ref<CFarmContestEntry>::adopt(new CFarmContestEntry);
    entry->setRound(round);
    entry->setSnsid(snsid);
    const std::string folder = entry->getFolder();
    std::vector<char> bytes;
    Zentik::CJSONReader reader;
    // The order matters: an empty folder stops before any file access, and only bytes that were
    // read are parsed.
    if (folder.empty() || !getApp()->getFileManager()->readFromFile((folder + entryFile).c_str(), bytes) ||
        !reader.parse(&bytes))
        return nullptr;
    entry->parse(reader.getRootDataObject());
    // The new entry starts with one reference and this makes two. The local Ref gives one back on
    // return and the autorelease pool the other, so the caller must retain the entry to keep it.
    entry->retain();
    return engine::autoreleased(entry.get());
}

bool CFarmContestController::saveEntryToCache(CFarmContestEntry* entry)
{
    Zentik::IFileManager& files = *getApp()->getFileManager();
    const std::string folder = entry ? entry->getFolder() : "";
    // A null entry ends here too, since it counts as an empty folder. The folder must exist before
    // the file is written.
    if (folder.empty() || !files.createDirectoryAtPath(folder.c_str()))
        return false;
    engine::Dictionary* const content = engine::Dictionary::create();
    entry->serialize(content);
    rapidjson::Document document;
    Zentik::CJSONWriter::ccObjToJSON(document, document, content);
    rapidjson::StringBuffer text;
    Zentik::CJSONWriter(document, document).toStr(text);
    return files.writeToFile((folder + entryFile).c_str(), text.GetString(), text.GetSize());
}
