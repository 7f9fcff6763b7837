#pragma once

#include <string>
#include <vector>

class AreaBase;
struct MapPosition;

/// Accepts objects by type, kind, class and ripeness. An empty type accepts all.
struct SearchConditon
{
    std::string type;
    std::string kind;
    std::string className;
    bool mature = false;
    int excludedObjectId = 0;

    bool operator()(AreaBase* object) const;
};

/// Accepts trees that grow, but no wood trees.
struct SearchTreeCondition
{
    SearchConditon condition{"trees", "", "", false, 0};

    bool operator()(AreaBase* object) const;
};

/// Accepts production houses that make nothing, or any object.
struct IdleObjsCondition
{
    bool idleOnly = false;

    bool operator()(AreaBase* object) const;
};

namespace GameMapUtil
{
/// Rare seeds of one kind that a slide has harvested.
struct BatchRareSeedsInfo
{
    int itemId = 0;
    std::string product;
    int count = 0;
};

/// The object closest to the tile that the condition accepts, or null.
AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const SearchConditon& condition);
AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const SearchTreeCondition& condition);
AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const IdleObjsCondition& condition);
AreaBase* getClosestIdleObjs(const std::vector<AreaBase*>& objects, const MapPosition& tile, bool idleOnly);
}
