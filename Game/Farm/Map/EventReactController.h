#pragma once

#include "Engine/Base/Signal.h"

#include <map>
#include <set>
#include <string>

/// Map events that scripts can react to, as they number them.
enum EventType : int
{
    EventTypeMapEditBegan = 1,
    EventTypeMapEditLayerCreated = 2,
    EventTypeMapEditEnded = 3,
    EventTypeMapEditLayerReleased = 4,
    EventTypeMapObjEdited = 5,
    EventTypeBeforeMapExtend = 6,
    EventTypeAfterMapExtend = 7,
    EventTypeLandscapeChanged = 8,
    EventTypeMapStatusNormal = 9
};

/// Calls the scripts that react to map events.
class EventReactController : public engine::has_slots
{
public:
    static EventReactController* sharedInstance();

    /// Owns the script function from now on, and returns it as the handle for removing it.
    int registerHandler(EventType event, int handler);
    void unregisterHandler(EventType event, int handler);
    void clear();

    bool isMapEditMode() const { return m_isMapEditMode; }
    void setMapEditMode(bool is) { m_isMapEditMode = is; }

    // These four count on the home farm only.

    void mapEditbegan();
    void mapEditLayerCreated();
    void mapEditEnded();
    void mapEditLayerReleased();

    /// Only roads, ponds and a few special objects matter.
    void mapObjEdited(int itemId, const std::string& action);
    void beforeMapExtend();
    void afterMapExtend();
    void onLandscapeChanged();
    void mapStatusChangeToNormal();

private:
    EventReactController();
    ~EventReactController() override;
    void callFunc(EventType event);

    std::map<EventType, std::set<int>> m_handlers;
    bool m_isMapEditMode = false;
};
