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
    /// A popup that waits or shows.
    struct PN
    {
        engine::Ref<engine::Node> node;
        int zOrder = 0;
        int priority = 0; ///< larger goes first; -1 waits until no panel is open
        bool hideHUD = true;
        bool showMask = true;
    };

    CNodeQueueManager();
    ~CNodeQueueManager() override;

    /// A node that has a parent already is not taken.
    void pushNodeToQueue(engine::Node* node, int zOrder = 0, int priority = 0, bool hideHUD = true,
                         bool showMask = true);
    /// Removes the entry that shows, or the first one when none does. False without a farm scene.
    bool popNodeFromQueue(bool cleanup = false);
    void removeNodeByTag(int tag);
    void clearQueue();

    void enableCheckNode() { m_checkingEnabled = true; }
    void disableCheckNode() { m_checkingEnabled = false; }
    void startScheduleCheck();
    void stopScheduleCheck();
    void checkNodeQueue(float);

    bool isNodeQueueTop(engine::Node* node) const;
    /// The popup on the screen, or null.
    engine::Node* getShownNode() const
    {
        return m_isShowing && !m_queue.empty() ? m_queue.front().node.get() : nullptr;
    }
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
    /// Takes the first entry off the screen and out of the queue.
    void dropFirst(bool cleanup);
    void show(engine::Node* scene);
    /// One window tells the counts of all that wait with the same item.
    void mergeRandomItems();

    std::vector<PN> m_queue; ///< the one that shows, then the others by priority and arrival
    bool m_isShowing = false;
    bool m_checkingEnabled = false;
};
