/*
 * Builds a figure from the layout of the given name: the texture sheet is loaded first, then the
 * layout, whose animation manager is kept and reports back to this node.
 */
#include "Game/UI/Animation/QMNpc.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <string>

QMNpc* QMNpc::create(const char* name)
{
    return engine::make<QMNpc>(name);
}

bool QMNpc::init(const char* name)
{
    if (!name || !Node::init())
        return false;
    const std::string layoutName = name;
    const bool hasSpade = layoutName == "Vavuzu_spade1" || layoutName == "Vavuzu_spade2";
    // Both spade layouts share one sheet: Vavuzu_spade2 takes Vavuzu_spade.plist but keeps its own
    // Vavuzu_spade2.ccbi.
    getApp()->getTextureManager()->loadTextureSheet(((hasSpade ? "Vavuzu_spade" : layoutName) + ".plist").c_str());

    engine::AnimationManager* animations = nullptr;
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBILayoutFromCache((layoutName + ".ccbi").c_str(), this, &animations);
    if (!layout || !animations)
        return false;
    m_animations = animations;
    m_animations->setDelegate(this);
    layout->setPosition(0, 0);
    // The node's origin falls at three quarters of the figure's width and 0.6 of its height.
    layout->setAnchorPoint({0.75f, 0.6f});
    setContentSize(layout->getContentSize());
    setAnchorPoint({0, 0});
    addChild(layout);
    return true;
}
