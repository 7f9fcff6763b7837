/*
 * Creates an entry with an empty array of map items; its thumbnail path is null.
 */
#include "Game/FarmContest/CFarmContestEntry.h"

#include "Engine/Platform/NotBuiltYet.h"

// adopt takes over the reference that new brings.
CFarmContestEntry::CFarmContestEntry() : m_mapItems(engine::Ref<engine::Array>::adopt(new engine::Array)) {}

CFarmContestEntry::~CFarmContestEntry() = default;

engine::String* CFarmContestEntry::getThumbnailPicPath() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFarmContestEntry::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CFarmContestEntry::serialize(engine::Dictionary*) const
{
    NOT_BUILT_YET;
}
