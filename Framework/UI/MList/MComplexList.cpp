/*
 * Turns a container's tagged children into templates and works out how many rows and columns of
 * the item size fill the container. The list gets the cut-off part as a negative extra size, so
 * that its view does not reach beyond the container. The container receives the list's view, not
 * the list.
 */
#include "Framework/UI/MList/MComplexList.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Framework/UI/MList/MComplexItemRendererFactory.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

#include <cmath>

using namespace engine;

namespace
{
/// As many as are needed, but a last one counts only when at least a tenth of it is in sight.
int countFitting(float room, float size)
{
    constexpr float leastPart = 0.1f;
    if (size <= 0)
        return 1;
    const float fitting = room / size;
    const float whole = std::trunc(fitting);
    // With size 100, a room of 250 gives 2.5 and so 3, while 205 gives 2.05 and so 2.
    return std::max(1, static_cast<int>(fitting - whole < leastPart ? whole : whole + 1));
}

/// The cut-off part of the last one, as a negative length.
float cutOff(float room, float size, int count)
{
    // Room 250 with three of size 100 gives -50; room 205 with two gives 0, not 5.
    return std::min(0.0f, std::floor(room - size * static_cast<float>(count)));
}
}

MList* MComplexList::createList(Node* container, int direction, MComplexItemRendererFactory* factory)
{
    if (!container || !factory)
    {
        reportAssertion(__FILE__, __func__, __LINE__, "a list needs a container and a factory");
        return nullptr;
    }

    Array* const templates = Array::create();
    Size size;
    const int count = container->getChildCount();
    for (int tag = 0; tag < count; ++tag)
    {
        Node* const child = container->childByTag(tag);
        if (!child)
            continue;
        templates->addObject(child);
        // The last template found sets the item size for the whole list.
        size = child->getContentSize();
        container->removeChild(child, false);
    }
    factory->setTemplateList(templates);

    const Size room = container->getContentSize();
    const int cols = countFitting(room.width, size.width);
    const int rows = countFitting(room.height, size.height);
    const Size extra(cutOff(room.width, size.width, cols), cutOff(room.height, size.height, rows));
    MList* const list = MList::createList(rows, cols, size, 0, 0, factory, direction, extra);
    container->addChild(list->getView());
    return list;
}
