/*
 * Draws the current pose slot by slot from back to front and measures its bounds. For each slot
 * the pose writes its corners into one scratch buffer shared by all skeletons; drawSlot turns them
 * into coloured vertices and sends them to the batcher, through the clipper while a clipping
 * outline is active. Each use of the buffer overwrites the last, so corners must be used up before
 * those of the next slot are worked out.
 */
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/SkeletonAnimation.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace engine
{

namespace
{

using Kind = SkeletonAttachment::Kind;

constexpr unsigned one = 1;
constexpr size_t maximumVertices = 60000; ///< of one draw call, whose indices have 16 bits

std::vector<float>& scratch()
{
    // Allocated once and never deleted, so it can still be used by code that runs while statics
    // are destroyed.
    static auto* const buffer = new std::vector<float>;
    return *buffer;
}

uint8_t toByte(float component)
{
    // Colours from a file aren't limited to 0 to 255; without the clamp 300 would wrap to 44.
    return static_cast<uint8_t>(std::lround(std::clamp(component, 0.f, 255.f)));
}

/// Of a region, in the order of its corners.
constexpr Point regionCorners[] = {{0, 1}, {1, 1}, {1, 0}, {0, 0}};

}

float* SkeletonAnimation::ensureWorldVerticesCapacity(size_t floats)
{
    // Only grows. The pointer holds until a larger request moves the memory or
    // destroyScratchBuffers frees it.
    if (scratch().size() < floats)
        scratch().resize(floats);
    return scratch().data();
}

void SkeletonAnimation::destroyScratchBuffers()
{
    // A swap gives the memory back, where clear() would keep it; the next request allocates again.
    std::vector<float>().swap(scratch());
}

Rect SkeletonAnimation::boundsOf(std::initializer_list<Kind> kinds) const
{
    bool isEmpty = true;
    Point low;
    Point high;
    for (const SkeletonSlot& slot : pose().slots)
    {
        if (!slot.attachment || std::find(kinds.begin(), kinds.end(), slot.attachment->kind) == kinds.end())
            continue;
        const size_t count = pose().cornerCount(slot);
        float* const corners = ensureWorldVerticesCapacity(count * 2);
        pose().corners(slot, corners);
        for (size_t i = 0; i < count; ++i)
        {
            const Point corner(corners[i * 2], corners[i * 2 + 1]);
            // The first corner sets both ends, or the starting points would count as part of the
            // bounds.
            low = isEmpty ? corner : Point(std::min(low.x, corner.x), std::min(low.y, corner.y));
            high = isEmpty ? corner : Point(std::max(high.x, corner.x), std::max(high.y, corner.y));
            isEmpty = false;
        }
    }
    return {low, Size(high.x - low.x, high.y - low.y)};
}

Rect SkeletonAnimation::getBoundingBox() const
{
    return getNodeToParentTransform().apply(boundsOf({Kind::Region, Kind::Mesh}));
}

void SkeletonAnimation::draw()
{
    updateSlotNodeMap();

    // What is drawn on a slot may change the pose, but never the number of slots.
    int lastClipped = -1;
    // Indexed afresh on each round, since an iterator would not survive a draw order replaced
    // during visit().
    for (size_t i = 0; i < pose().drawOrder.size(); ++i)
    {
        const int index = pose().drawOrder[i];
        const SkeletonSlot& slot = pose().slots[static_cast<size_t>(index)];
        if (slot.attachment && slot.attachment->kind == Kind::Clipping)
        {
            const size_t count = pose().cornerCount(slot);
            float* const corners = ensureWorldVerticesCapacity(count * 2);
            pose().corners(slot, corners);
            m_clipper.begin(corners, count);
            lastClipped = slot.attachment->lastClippedSlot;
        }
        else if (slot.attachment)
            drawSlot(slot);
        // Checked after drawing, so the last slot is still cut. With a clipping slot 3 whose last
        // is 5 and the order 3, 4, 5, 6, slots 4 and 5 are cut and 6 is whole. -1 equals no index
        // and cuts to the end.
        if (index == lastClipped)
            m_clipper.end();

        // The reference keeps the node alive while it is visited. A slot that shows nothing hides
        // its node too.
        const Ref<Node> node(slot.attachment ? findSlotNode(&slot) : nullptr);
        if (node && node->getChildCount() > 0)
            node->visit();
    }
    m_clipper.end();
}

DrawStyle SkeletonAnimation::styleOf(const SkeletonSlot& slot) const
{
    Texture* const texture = slot.attachment->region.texture;
    BlendFunc blend = hasOwnBlendFunc() ? getBlendFunc() : texture->getBlendFunc();
    // Only the destination changes; the source factor chosen above stays.
    if (m_data->slots[static_cast<size_t>(slot.index)].additive)
        blend.destination = one;
    ShaderProgram* const program = getShaderProgram();
    // A shader set on the node wins over gray mode.
    return {texture, blend, !program && isGrayMode() ? ShaderCache::instance()->get("draw_gray") : program};
}

Color4B SkeletonAnimation::colorOf(const SkeletonSlot& slot, const SkeletonAttachment& shown) const
{
    const Color3B own = getDisplayedColor();
    const float whole[] = {float(own.r), float(own.g), float(own.b), float(getDisplayedOpacity())};
    float mixed[4];
    // Three factors of up to 255, divided by 255 twice, stay within 0 to 255: 255 * 128 * 255
    // gives 128. On a premultiplied texture with alpha 128 that component then becomes 64.
    for (size_t i = 0; i < 4; ++i)
        mixed[i] = whole[i] * slot.color[i] * shown.color[i] / (255 * 255);
    const float factor = shown.region.texture->hasPremultipliedAlpha() ? mixed[3] / 255 : 1;
    return {toByte(mixed[0] * factor), toByte(mixed[1] * factor), toByte(mixed[2] * factor), toByte(mixed[3])};
}

void SkeletonAnimation::drawSlot(const SkeletonSlot& slot)
{
    const SkeletonAttachment& shown = *slot.attachment;
    if (shown.kind != Kind::Region && shown.kind != Kind::Mesh)
        return;
    const Color4B color = colorOf(slot, shown);
    if (color.a == 0)
        return;

    const bool isRegion = shown.kind == Kind::Region;
    const size_t count = pose().cornerCount(slot);
    float* const corners = ensureWorldVerticesCapacity(count * 2);
    pose().corners(slot, corners);
    m_vertices.resize(count);
    for (size_t i = 0; i < count; ++i)
    {
        // Corner i of the pose is paired with place i of the picture, so both must keep the same
        // order; a region starts at its bottom left.
        const Point& place = isRegion ? regionCorners[i] : shown.corners[i];
        m_vertices[i] = {{corners[i * 2], corners[i * 2 + 1], 0}, color, shown.region.at(place)};
    }

    static const std::vector<uint16_t> regionTriangles = {0, 1, 2, 2, 3, 0};
    const std::vector<uint16_t>& triangles = isRegion ? regionTriangles : shown.triangles;
    const DrawStyle style = styleOf(slot);
    if (m_clipper.isActive())
        return drawClipped(style, triangles);
    SpriteBatcher::instance()->drawTriangles(style, m_vertices.data(), static_cast<int>(count), triangles.data(),
                                             static_cast<int>(triangles.size()));
}

void SkeletonAnimation::drawClipped(const DrawStyle& style, const std::vector<uint16_t>& triangles) const
{
    std::vector<Vertex> left;
    const auto drawLeft = [&]
    {
        // Clipped triangles share no vertices, so the indices simply count up.
        std::vector<uint16_t> indices(left.size());
        std::iota(indices.begin(), indices.end(), uint16_t(0));
        SpriteBatcher::instance()->drawTriangles(style, left.data(), static_cast<int>(left.size()), indices.data(),
                                                 static_cast<int>(indices.size()));
        left.clear();
    };
    for (size_t i = 0; i + 2 < triangles.size(); i += 3)
    {
        std::vector<Vertex> piece;
        m_clipper.clip(m_vertices[triangles[i]], m_vertices[triangles[i + 1]], m_vertices[triangles[i + 2]], piece);
        // Draws what is collected before the limit is passed: 59997 vertices and a piece of 6
        // would make 60003.
        if (left.size() + piece.size() > maximumVertices)
            drawLeft();
        left.insert(left.end(), piece.begin(), piece.end());
    }
    if (!left.empty())
        drawLeft();
}

}
