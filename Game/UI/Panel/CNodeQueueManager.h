#pragma once

#include "Engine/Base/Object.h"

#include <vector>

namespace engine
{
class Node;
}

/// Shows queued popups over the farm one at a time, the most urgent first. A popup ends with popNodeFromQueue().
class CNodeQueueManager : public engine::Object
{
public:
    /// A popup that waits or shows. As a function: the first is less urgent than the second.
    struct PN
    {
        engine::Node* node = nullptr;
        int zOrder = 0;
        int priority = 0; ///< larger goes first; -1 waits until no panel is open
        bool hideHUD = true;
        bool showMask = true;

        bool operator()(const PN& first, const PN& second) const { return first.priority < second.priority; }
    };

    /// A node that has a parent already is not taken.
    void pushNodeToQueue(engine::Node* node, int zOrder = 0, int priority = 0, bool hideHUD = true,
                         bool showMask = true);
    /// Removes the first entry, as a rule the one that shows. False without a farm scene.
    bool popNodeFromQueue(bool cleanup = false);
    void removeNodeByTag(int tag);
    void clearQueue();

    void enableCheckNode() { m_checkingEnabled = true; }
    void disableCheckNode() { m_checkingEnabled = false; }
    void startScheduleCheck();
    void stopScheduleCheck();
    void checkNodeQueue(float);

    bool isNodeQueueTop(engine::Node* node) const;
    /// Counts the one that shows, too.
    int getNodeQueueSize() const { return static_cast<int>(m_queue.size()); }
    engine::Node* getDisplayNodeScene() const;
    /// Takes the mask away and brings the HUD back once the queue is empty.
    void checkRemoveMaskLayer(engine::Node* scene);

    // The panel that shows while a social network connects. It never waits in the queue.

    void showSNSConnectingLayer();
    void hideFacebookConnectingLayerCloseButton();
    void closeFacebookConnectingLayer();

private:
    bool m_checkingEnabled = false;
    std::vector<PN> m_queue; ///< a heap
};
