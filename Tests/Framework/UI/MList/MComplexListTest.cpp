/*
 * Covers lists that take their looks from template nodes in a container, and the object pool that
 * keeps things for reuse under a key. A factory makes the renderers and picks a template for each
 * datum, here by even and odd numbers. The list replaces the templates with its own view and must
 * keep each renderer with its template while scrolling hands it new data. The last test holds a
 * finger on an item to have it activated repeatedly.
 */
#include "Framework/UI/MList/MComplexList.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/ColorNode.h"
#include "Framework/UI/MList/MComplexItemRenderer.h"
#include "Framework/UI/MList/MComplexItemRendererFactory.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MObjectPool.h"
#include "Framework/UI/MList/MScrollView.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
class Renderer : public MComplexItemRenderer
{
public:
    int activations = 0;
    void activate() override { ++activations; }
};

/// Odd numbers are shown by the second template.
class Factory : public MComplexItemRendererFactory
{
public:
    Object* createObject(Object*) override { return autoreleased(new Renderer); }
    int getTempleteIndex(Object* data) override { return static_cast<Integer*>(data)->getValue() % 2; }
};

Node* templateNode(int tag, const Size& size)
{
    Node* const node = Node::create();
    // The tag is the index by which Factory chooses the template.
    node->setTag(tag);
    node->setContentSize(size);
    return node;
}
}

TEST(MObjectPool, HandsOutTheObjectThatWaitsLongest)
{
    struct Maker : MiFactory
    {
        Object* createObject(Object*) override { return autoreleased(new Object); }
    } maker;
    // The objects live until this pool goes, so none of them can get the address of an earlier one
    // and the pointers below can be compared.
    const AutoreleasePool releases;
    MObjectPool* const pool = MObjectPool::create();
    EXPECT_FALSE(pool->popObject("a", nullptr)) << "without a factory there is none";
    pool->setFactory(&maker);
    Object* const first = pool->popObject("a", nullptr);
    Object* const second = pool->popObject("a", nullptr);
    EXPECT_NE(first, second);
    // Given back in the order second, first, first, they must come out as second and then first.
    // The repeated return adds nothing, so the third request gets a new object.
    pool->recoverObject(second, "a");
    pool->recoverObject(first, "a");
    pool->recoverObject(first, "a");
    EXPECT_NE(pool->popObject("b", nullptr), second);
    EXPECT_EQ(pool->popObject("a", nullptr), second);
    EXPECT_EQ(pool->popObject("a", nullptr), first);
    EXPECT_NE(pool->popObject("a", nullptr), first) << "given back twice, it is still one object";
}

TEST(MComplexList, ReplacesTheTemplatesOfAContainer)
{
    // The template is 100 wide. At 350 the half column left over is shown as a fourth one that is
    // cut off, while at 305 the 5 points are given up and the view is 300 wide. There is at least
    // one column, even in 5 points.
    const struct
    {
        float width;
        int cols;
        float viewWidth;
    } cases[] = {{300, 3, 300}, {350, 4, 350}, {305, 3, 300}, {40, 1, 40}, {5, 1, 5}};
    const Stage stage;
    for (const auto& test : cases)
    {
        const Ref<Node> container = Node::create();
        container->setContentSize({test.width, 200});
        container->addChild(templateNode(0, {100, 100}));
        const Ref<Factory> factory = Ref<Factory>::adopt(new Factory);
        factory->init();
        MList* const list = MComplexList::createList(container, 1, factory);
        EXPECT_EQ(list->getCols(), test.cols) << test.width;
        EXPECT_EQ(list->getViewSize(), Size(test.viewWidth, 200)) << test.width;
        // The template is gone and the view of the list is the only child.
        EXPECT_EQ(container->getChildCount(), 1);
        EXPECT_EQ(list->getView()->getParent(), container);
    }
    EXPECT_FALSE(MComplexList::createList(nullptr, 1, nullptr));
}

TEST(MComplexList, RenderersAndTheirContentsStayWithTheirTemplate)
{
    Stage stage;
    Node* const container = Node::create();
    container->setContentSize({100, 100});
    container->addChild(templateNode(0, {100, 50}));
    container->addChild(templateNode(1, {80, 50}));
    const Ref<Factory> factory = Ref<Factory>::adopt(new Factory);
    factory->init();
    const Ref<MList> list = MComplexList::createList(container, 1, factory);
    stage.add(container);
    Array* const data = Array::create();
    for (int i = 0; i < 100; ++i)
        data->addObject(Integer::create(i));
    list->setData(data);

    // Steps of three switch between even and odd numbers at the top, so renderers are reused in
    // places that need the other template.
    for (int index = 0; index < 100; index += 3)
    {
        list->setContentOffset(index, false);
        for (Object* const object : *list->getElements())
        {
            const auto* const renderer = static_cast<Renderer*>(object);
            const int number = static_cast<Integer*>(renderer->getData())->getValue();
            ASSERT_EQ(renderer->getTempleteIndex(), number % 2);
            // The width gives away the template whose contents are shown: 100 for even numbers, 80
            // for odd ones.
            ASSERT_EQ(renderer->getContentView()->getContentSize().width, number % 2 ? 80 : 100);
        }
    }
}

TEST(MComplexList, RestingFingerActivatesAgainAndAgain)
{
    Stage stage;
    Node* const container = Node::create();
    container->setContentSize({100, 100});
    container->addChild(templateNode(0, {100, 50}));
    container->addChild(templateNode(1, {100, 50}));
    const Ref<Factory> factory = Ref<Factory>::adopt(new Factory);
    factory->init();
    const Ref<MList> list = MComplexList::createList(container, 1, factory);
    stage.add(container);
    Array* const data = Array::create();
    for (int i = 0; i < 10; ++i)
        data->addObject(Integer::create(i));
    list->setData(data);
    stage.run();

    auto* const renderer = static_cast<Renderer*>(list->getElements()->first());
    renderer->setLongTapEnable(true);
    // The first item covers the upper half, from 50 to 100.
    stage.touchBegin({50, 75});
    stage.run(30);
    // Two activations come while the finger rests and a third when it is lifted. After that the
    // count must stand still.
    EXPECT_EQ(renderer->activations, 2);
    stage.touchEnd({50, 75});
    EXPECT_EQ(renderer->activations, 3);
    stage.run(30);
    EXPECT_EQ(renderer->activations, 3);

    stage.touchBegin({50, 75});
    // 20 points are enough to make this a scroll, so neither the wait nor the lifting activates
    // the item.
    stage.touchMove({50, 95});
    stage.run(30);
    stage.touchEnd({50, 95});
    EXPECT_EQ(renderer->activations, 3) << "the finger scrolls";
}
