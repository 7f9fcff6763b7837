#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <map>

namespace engine
{
class Node;
}
class AreaBase;

/// Shows the charm that roads receive, and the road statistics.
class LandscapeDispManager : public engine::Object
{
public:
    static LandscapeDispManager* sharedInstance();
    LandscapeDispManager();
    ~LandscapeDispManager() override;

    /// The panel stands at its other place.
    virtual bool getSpecialPos() { return m_specialPos; }
    virtual void setSpecialPos(bool special) { m_specialPos = special; }

    void showAddedLandscape(AreaBase* road, int amount);
    void removeAddedLandscape(AreaBase* road, int amount);
    /// With what the object is about to give. Null forgets all amounts.
    void showRoadStaticsPanel(AreaBase* object, int amount);
    void removeRoadStaticsPanel();
    /// The figures stay where they are.
    void clear();

protected:
    struct LandscapeDispInfo
    {
        engine::Weak<AreaBase> road;
        int added = 0;
        bool dirty = false;
    };

    void updateLandscapeDisp(float = 0);
    void updateRoadStaticsPanel(float = 0);
    void onMenuPressed(engine::Object* sender);
    void scheduleFigure(LandscapeDispInfo& info);
    void buildStaticsPanel();
    void placeStatics(float = 0);
    void showStatics(int count, int value, int sum);

    bool m_specialPos = false;
    std::map<int, LandscapeDispInfo> m_addedLandscape; ///< by the road's object id
    std::map<AreaBase*, int> m_staticsValues;
    bool m_dispScheduled = false;
    bool m_staticsScheduled = false;
    engine::Ref<engine::Node> m_staticsPanel;
    engine::Rect m_staticsBounds; ///< around its position
    float m_staticsWidth = 0;     ///< places in the panel are parts of it
};
