#pragma once

#include "Tools/ContentBuilder/Json.h"

class Catalogue;

/// The farm with which a player of the sample begins, from the sections that features give.
///
/// Objects on the map need no "oid". A "start_time" below 0 counts from the moment in which the player begins: -30 is
/// half a minute before.
class SampleFarm
{
public:
    void add(const Json& sections);

    /// Refuses unknown items, and objects that stand in each other's way or outside of the land.
    Json finish(const Catalogue& items);

private:
    void finishMap(Json& farm, const Catalogue& items) const;

    Json m_sections = Json::object();
};
