/*
 * Shows a fixed set of text keys as a list inside a panel loaded from a layout. The layout is
 * given the panel as its owner, and onAssignCCBMemberVariable() takes the named nodes from it,
 * sets the title and lets fill() build the list in its holder. Each line turns its key into text
 * when it gets its data.
 */
#include "Game/UI/Panel/SamplePanel.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MItemRenderer.h"
#include "Framework/UI/MList/MItemRendererFactory.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

#include <string_view>

using namespace engine;

namespace
{
constexpr int rows = 4; ///< in sight
constexpr const char* flowers[] = {"sample_daisy",     "sample_poppy",  "sample_clover",
                                   "sample_buttercup", "sample_yarrow", "sample_bluebell"};

/// One line of the list. Its data is the key of its text.
class Line : public MItemRenderer
{
public:
    explicit Line(const Size& size)
    {
        setContentSize(size);
        // The ground covers 88 percent of the line's height and leaves a gap to the next line. The
        // text is centred on the ground, not on the line, hence 0.44.
        ColorLayer* const ground = ColorLayer::create({255, 253, 240, 255}, size.width, size.height * 0.88f);
        addChild(ground);
        m_name = Label::create("", "", size.height * 0.45f);
        m_name->setColor({92, 64, 40});
        m_name->setPosition(size.width / 2, size.height * 0.44f);
        addChild(m_name);
    }

    void setData(Object* data) override
    {
        MItemRenderer::setData(data);
        // The cast is unchecked, so the list's array must hold strings, as fill() makes them.
        m_name->setString(Zentik::localized(static_cast<String*>(data)->c_str()));
    }

private:
    Label* m_name; ///< a child
};

class LineFactory : public MItemRendererFactory
{
public:
    explicit LineFactory(const Size& size) : m_size(size) {}
    Object* createObject(Object*) override { return autoreleased(new Line(m_size)); }

private:
    Size m_size;
};
}

SamplePanel* SamplePanel::create()
{
    return make<SamplePanel>();
}

SamplePanel::~SamplePanel() = default;

bool SamplePanel::init()
{
    if (!CPanel::init())
        return false;
    Node* const root =
        Zentik::getEngine()->getLayoutManager()->loadCCBILayout("sample_panel.ccbi", this, nullptr, true);
    if (!root)
        return false;
    addChild(root);
    setPanel(root);
    addMask();
    return true;
}

void SamplePanel::onEnter()
{
    CPanel::onEnter();
    willShow();
}

bool SamplePanel::onAssignCCBMemberVariable(Object*, const char* name, Node* node)
{
    const std::string_view member = name;
    if (member == "title")
        static_cast<Label*>(node)->setString(Zentik::localized("sample_title"));
    else if (member == "list")
        fill(*node);
    else
        return false;
    return true;
}

MenuHandler SamplePanel::onResolveCCBCCMenuItemSelector(Object*, const char*)
{
    // Neither target nor name is looked at, so each menu item of the layout that asks closes the
    // panel.
    return {static_cast<CView*>(this), &CView::onMenuItemClose};
}

void SamplePanel::fill(Node& holder)
{
    // A holder 400 high gives lines of 400 / 4 = 100, so the six keys need more than the visible
    // height.
    const Size size(holder.getContentSize().width, holder.getContentSize().height / rows);
    m_list = MList::createList(rows, 1, size, 0, 0, Ref<LineFactory>::adopt(new LineFactory(size)));
    Array* const keys = Array::create();
    for (const char* const key : flowers)
        keys->addObject(String::create(key));
    m_list->setData(keys);
    holder.addChild(m_list->getView());
}
