/*
 * Keeps a render for ponds and one for roads and passes draw and update calls on to them. An empty
 * list means they have yet to be made: draw then runs init first, so releaseRenders can drop them
 * between drawings and the next draw brings them back.
 */
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"

#include "Game/Farm/Map/Roads/AreaRender.h"
#include "Library/Util/Lasting.h"

ConnectedAreaRender* ConnectedAreaRender::sharedInstance()
{
    static Zentik::Lasting<ConnectedAreaRender> one;
    return one.get();
}

ConnectedAreaRender* ConnectedAreaRender::create()
{
    return engine::make<ConnectedAreaRender>();
}

ConnectedAreaRender::ConnectedAreaRender() = default;
ConnectedAreaRender::~ConnectedAreaRender() = default;

bool ConnectedAreaRender::init()
{
    m_renders.clear();
    // Drawing follows this order, so roads come over ponds.
    for (const ConnectedAreaType kind : {ConnectedAreaPonds, ConnectedAreaRoads})
        if (AreaRender* const render = AreaRender::create(kind))
            m_renders.emplace_back(render);
    return true;
}

void ConnectedAreaRender::draw()
{
    if (m_renders.empty())
        init();
    for (const auto& render : m_renders)
        render->draw();
}

void ConnectedAreaRender::setNeedUpdate(int kind)
{
    for (const auto& render : m_renders)
        if (kind == 0 || render->getKind() == kind)
            render->setNeedUpdate();
}

void ConnectedAreaRender::releaseRenders()
{
    m_renders.clear();
}
