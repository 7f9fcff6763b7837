#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Engine/Skeleton/SkeletonClipper.h"
#include "Engine/Skeleton/SkeletonNode.h"
#include "Engine/Skeleton/SkeletonPose.h"
#include "Engine/Skeleton/SkeletonTracks.h"

#include <array>
#include <functional>
#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <unordered_map>

namespace engine
{

struct DrawStyle;

/// An animated skeleton. Its origin is the node's origin; its size is zero until somebody sets one.
/// Slots that show a picture carry a node, on which game code can put its own: these are drawn at the slot's place.
class SkeletonAnimation : public SkeletonNode
{
public:
    /// Null when a file is missing or broken. `scale` applies to all lengths in the file.
    static SkeletonAnimation* createWithJsonFile(const std::string& json, const std::string& atlas, float scale);

    /// The skeleton writes into its data, so no two may share it.
    static SkeletonAnimation* createWithData(SkeletonData* data);
    bool initWithData(SkeletonData* data);

    // Playing. An unknown name changes nothing and answers null.

    TrackEntry* setAnimation(const std::string& name, bool loop); ///< on track 0
    TrackEntry* setAnimation(int track, const std::string& name, bool loop);

    /// After the last one on track 0; see SkeletonTracks::queue for the delay.
    TrackEntry* addAnimation(const std::string& name, bool loop, float delay = 0);
    Animation* findAnimation(const std::string& name) const;
    bool hasAnimation(const std::string& name) const;

    // Listeners. They may set the next animation, add or remove nodes, or destroy the skeleton.

    using Listener = std::function<void(TrackEntry*)>;
    void setStartListener(Listener listener);
    void setInterruptListener(Listener listener); ///< another animation takes the track over
    void setEndListener(Listener listener);       ///< it has faded out
    void setCompleteListener(Listener listener);  ///< it has played to its end; never for a looping one
    void setDisposeListener(Listener listener);   ///< the entry is no longer used
    void setEventListener(std::function<void(TrackEntry*, const SkeletonEvent&)> listener);

    // The same for scripts, by handler id; 0 = none. They get the animation's name and "1" or "0" for its loop flag.

    void setStartListenerScriptHandler(int handler);
    void setInterruptListenerScriptHandler(int handler);
    void setEndListenerScriptHandler(int handler);
    void setCompleteListenerScriptHandler(int handler);
    void setDisposeListenerScriptHandler(int handler);
    void setEventListenerScriptHandler(int handler);
    int getStartListenerScriptHandler() const;
    int getInterruptListenerScriptHandler() const;
    int getEndListenerScriptHandler() const;
    int getCompleteListenerScriptHandler() const;
    int getDisposeListenerScriptHandler() const;
    int getEventListenerScriptHandler() const;
    void executeLuaHandler(int handler, TrackEntry* entry);

    // Slots

    /// Makes and places the nodes of all slots that show a picture. Each drawing does so too.
    void updateSlotNodeMap();
    Node* findSlotNode(const std::string& slot) const;
    Node* findSlotNode(const SkeletonSlot* slot) const;
    const SkeletonSlot* findSlot(const std::string& name) const;

    /// Puts each given node into the middle of its slot's node, then adds the nodes of all other slots to the map.
    void assignSlotNode(std::map<std::string, Node*>& nodes);

    using SkeletonNode::getColor;
    using SkeletonNode::setOpacity;
    Size getSlotSize(const std::string& slot) const;         ///< zero when it shows no picture
    uint32_t getColor(const std::string& slot) const;        ///< red | green << 8 | blue << 16
    void setOpacity(const std::string& slot, float opacity); ///< 0 to 255

    /// Surrounds all clipping outlines. Only the node's position counts, not its scale or rotation.
    Rect clippingBox() const;

    // Names in the order of the file, with "," between them

    std::string getAllBoneNames() const;
    std::string getAllSlotNames() const;
    std::string getAllAnimationNames() const;

    // Skins. Unknown names change nothing.

    void showSkin(const std::string& name); ///< lays it over what the skeleton wears
    void hideSkin(const std::string& name);
    void hideAllSkins();

    // Room for the corners of one attachment, shared by all skeletons. Growing keeps what it holds.

    static float* ensureWorldVerticesCapacity(size_t floats);
    static void destroyScratchBuffers();

    /// Of the pictures in the present pose.
    Rect getBoundingBox() const override;
    void update(float dt) override;
    void draw() override;

    static constexpr int slotNodeTag = 20210309;

private:
    using Moment = SkeletonTracks::Moment;
    static constexpr size_t momentCount = 6;

    SkeletonPose& pose() const;
    void poseChanged() { m_isPoseOld = true; }
    void tell(Moment moment, TrackEntry* entry, const SkeletonEvent& event);
    ScriptHandler& script(Moment moment) { return m_scripts[static_cast<size_t>(moment)]; }
    int scriptId(Moment moment) const { return m_scripts[static_cast<size_t>(moment)].getId(); }
    Listener& listener(Moment moment) { return m_listeners[static_cast<size_t>(moment)]; }

    /// Surrounds what the slots show of these kinds, in the skeleton's space. Empty when there is nothing.
    Rect boundsOf(std::initializer_list<SkeletonAttachment::Kind> kinds) const;
    void drawSlot(const SkeletonSlot& slot);
    DrawStyle styleOf(const SkeletonSlot& slot) const;
    Color4B colorOf(const SkeletonSlot& slot, const SkeletonAttachment& shown) const;
    void drawClipped(const DrawStyle& style, const std::vector<uint16_t>& triangles) const;

    Ref<SkeletonData> m_data;
    std::unique_ptr<SkeletonPose> m_pose;
    mutable bool m_isPoseOld = false; ///< the tracks have moved on
    SkeletonTracks m_tracks;
    SkeletonClipper m_clipper;
    std::vector<Vertex> m_vertices;                  ///< of the attachment that is being drawn
    std::unordered_map<int, Weak<Node>> m_slotNodes; ///< by slot index; children of this node
    std::array<Listener, momentCount> m_listeners;
    std::function<void(TrackEntry*, const SkeletonEvent&)> m_eventListener;
    std::array<ScriptHandler, momentCount> m_scripts;
};

}
