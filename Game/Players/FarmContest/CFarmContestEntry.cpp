/*
 * Holds one farm contest entry, works out its folder in the cache and moves its content from and
 * to data objects. An empty folder text means that the sns id cannot serve as a folder name, and
 * code that builds a path has to test for it first.
 */
#include "Game/Players/FarmContest/CFarmContestEntry.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Framework/Serialize/ParseUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Library/Files/IFileManager.h"

CFarmContestEntry::CFarmContestEntry() : m_mapItems(engine::Ref<engine::Array>::adopt(new engine::Array)) {}

CFarmContestEntry::~CFarmContestEntry() = default;

std::string CFarmContestEntry::getFolder() const
{
    // The id becomes a single folder level, so separators and ".." are refused. Round 3 with id
    // "u7" gives the cache root followed by "/FarmContest/3/u7/", while "a/b" gives an empty text.
    const bool isName = !m_snsid.empty() && m_snsid.find_first_of("/\\") == std::string::npos &&
                        m_snsid.find("..") == std::string::npos;
    return isName ? getApp()->getResourceManager()->getCacheRootPath() + "/FarmContest/" + std::to_string(m_round) +
                        "/" + m_snsid + "/"
                  : "";
}

engine::String* CFarmContestEntry::getThumbnailPicPath() const
{
    const std::string folder = getFolder();
    const std::string path = folder + "thumbnail.png";
    // Null stands for both an unusable id and a missing picture.
    return !folder.empty() && getApp()->getFileManager()->fileExistsAtPath(path.c_str()) ? engine::String::create(path)
                                                                                         : nullptr;
}

void CFarmContestEntry::parse(Zentik::IDataObject* data)
{
    // Data of the wrong kind leaves the entry as it was.
    if (!data || !data->isDictionary())
        return;
    m_message = data->getString("message", "");
    m_mapSize = {data->tryGetFloat("size_x"), data->tryGetFloat("size_y")};
    // Emptied before the map is looked at, so items of an earlier parse do not stay when the new
    // data has no map.
    m_mapItems->removeAll();
    if (auto* const items = dynamic_cast<engine::Array*>(ParseUtils::parse(data->getObject("map"))))
        for (engine::Object* const item : *items)
            m_mapItems->addObject(item);
}

void CFarmContestEntry::serialize(engine::Dictionary* out) const
{
    if (out)
        out->setObject(m_mapItems, "map");
}
