/*
 * Shows or hides the children of a scroll view's container at each scroll, by whether a corner of
 * the child lies within the view's rectangle in world space.
 */
#include "Game/UI/Scroll/ScrollViewDelegateEx.h"

#include "Engine/Base/Array.h"

void ScrollViewDelegateEx::scrollViewDidScroll(engine::ScrollView* view)
{
    const engine::Node* const container = view->getContainer();
    const engine::Node* const parent = view->getParent();
    if (!container)
        return;
    const engine::Point corner = parent ? parent->convertToWorldSpace(view->getPosition()) : view->getPosition();
    const engine::Rect visible(corner, view->getViewSize());
    for (engine::Object* const object : *container->getChildren())
    {
        auto* const child = static_cast<engine::Node*>(object);
        const float x = child->getContentSize().width / 2;
        const float y = child->getContentSize().height / 2;
        const auto isSeen = [&](float dx, float dy)
        { return visible.contains(container->convertToWorldSpace(child->getPosition() + engine::Point(dx, dy))); };
        // The corners lie half a size around the position, which fits children anchored at their
        // middle; one corner inside is enough.
        child->setVisible(isSeen(-x, -y) || isSeen(x, -y) || isSeen(-x, y) || isSeen(x, y));
    }
}
