/*
 * Gives access to single slots of a skeleton by name: nodes to hang content into, sizes, colors,
 * opacity and the clipping box. A name is turned into an index by the data, and that index leads
 * both to the slot in the pose and to its node in m_slotNodes. updateSlotNodeMap() makes missing
 * nodes and places them all by the current pose, so assignSlotNode() runs it before looking any
 * up.
 */
#include "Engine/Skeleton/SkeletonAnimation.h"

#include <algorithm>

namespace engine
{

namespace
{

using Kind = SkeletonAttachment::Kind;

constexpr uint32_t white = 0xFFFFFF;

/// Its skeleton draws it at the slot's place, and so not among the other children.
class SlotNode : public Node
{
public:
    bool isOutOfBounds() override { return true; }
};

bool isPicture(const SkeletonSlot* slot)
{
    return slot && slot->attachment && (slot->attachment->kind == Kind::Region || slot->attachment->kind == Kind::Mesh);
}

Size scaledSize(const SkeletonAttachment& region)
{
    return {region.size.width * region.scale.x, region.size.height * region.scale.y};
}

// Wraps instead of stopping at the ends: 300.7 gives 44. The clamp is needed because converting a
// float beyond the range of the integer is undefined.
uint32_t lowByte(float component)
{
    return static_cast<uint8_t>(static_cast<int64_t>(std::clamp(component, -1e9f, 1e9f)));
}

}

void SkeletonAnimation::updateSlotNodeMap()
{
    for (const SkeletonSlot& slot : pose().slots)
    {
        // A slot that shows no region now keeps the node it already has, where it last was.
        if (!slot.attachment || slot.attachment->kind != Kind::Region)
            continue;
        Node* node = findSlotNode(&slot);
        if (!node)
        {
            node = autoreleased(new SlotNode);
            node->setAnchorPoint({0.5f, 0.5f});
            addChild(node, 0, slotNodeTag);
            m_slotNodes[slot.index] = node;
        }
        // The size is set only while it is empty, so later attachments of the slot don't change
        // it.
        if (node->getContentSize() == Size())
            node->setContentSize(scaledSize(*slot.attachment));
        const AffineTransform& bone = pose().bones[static_cast<size_t>(slot.bone)].world;
        node->setPosition(slot.attachment->position + Point(bone.tx, bone.ty));
    }
}

const SkeletonSlot* SkeletonAnimation::findSlot(const std::string& name) const
{
    const int index = m_data->slotIndex(name);
    return index < 0 ? nullptr : &pose().slots[static_cast<size_t>(index)];
}

Node* SkeletonAnimation::findSlotNode(const std::string& slot) const
{
    return findSlotNode(findSlot(slot));
}

// Takes null, so that the result of findSlot() can be passed straight on.
Node* SkeletonAnimation::findSlotNode(const SkeletonSlot* slot) const
{
    const auto found = slot ? m_slotNodes.find(slot->index) : m_slotNodes.end();
    return found == m_slotNodes.end() ? nullptr : found->second.get();
}

// Works both ways: the given nodes are centred in the slots they are named after, then the map
// receives the slot nodes under names it lacks. emplace() leaves existing entries as they are.
void SkeletonAnimation::assignSlotNode(std::map<std::string, Node*>& nodes)
{
    updateSlotNodeMap();
    for (const auto& [name, node] : nodes)
    {
        Node* const holder = findSlotNode(name);
        if (!holder || !node)
            continue;
        const Size& size = holder->getContentSize();
        node->setPosition(size.width / 2, size.height / 2);
        holder->addChild(node);
    }
    for (const auto& [index, node] : m_slotNodes)
    {
        if (node)
            nodes.emplace(m_data->slots[static_cast<size_t>(index)].name, node.get());
    }
}

Size SkeletonAnimation::getSlotSize(const std::string& name) const
{
    const SkeletonSlot* const slot = findSlot(name);
    if (!isPicture(slot))
        return {};
    if (slot->attachment->kind == Kind::Region)
        return scaledSize(*slot->attachment);
    const Size& size = slot->attachment->size;
    // A mesh smaller than 1 either way counts as having no size.
    return size.width >= 1 && size.height >= 1 ? size : Size();
}

uint32_t SkeletonAnimation::getColor(const std::string& name) const
{
    const SkeletonSlot* const slot = findSlot(name);
    if (!isPicture(slot))
        return white;
    const SkeletonColor& color = slot->attachment->color;
    // The first component lands in the lowest byte: 255, 128 and 0 give 0x0080FF.
    return lowByte(color[0]) | lowByte(color[1]) << 8 | lowByte(color[2]) << 16;
}

void SkeletonAnimation::setOpacity(const std::string& name, float opacity)
{
    const int index = m_data->slotIndex(name);
    if (index < 0)
        return;
    SkeletonSlot& slot = pose().slots[static_cast<size_t>(index)];
    slot.color[3] = 255;
    // Without this the next rest() would bring back the old alpha. The opacity itself goes into
    // the attachment, which rest() doesn't reset.
    m_data->slots[static_cast<size_t>(index)].color[3] = 255;
    if (isPicture(&slot))
        slot.attachment->color[3] = opacity;
}

Rect SkeletonAnimation::clippingBox() const
{
    const Rect box = boundsOf({Kind::Clipping});
    return {getPosition() + box.origin, box.size};
}

}
