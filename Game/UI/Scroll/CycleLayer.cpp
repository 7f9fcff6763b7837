#include "Game/UI/Scroll/CycleLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CycleCell::CycleCell(StoreData*, const engine::Size&)
{
    NOT_BUILT_YET;
}

CycleCell::CycleCell(int, const std::string&, const engine::Size&)
{
    NOT_BUILT_YET;
}

CycleCell::CycleCell(engine::Array*, const engine::Size&)
{
    NOT_BUILT_YET;
}

int CycleCell::getId() const
{
    NOT_BUILT_YET;
    return 0;
}

const std::string& CycleCell::getName() const
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

int CycleCell::getRow() const
{
    NOT_BUILT_YET;
    return 0;
}

void CycleCell::setRow(int)
{
    NOT_BUILT_YET;
}

void CycleCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void CycleCell::startDownloadCall()
{
    NOT_BUILT_YET;
}

void CycleCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

CycleLayer::CycleLayer(engine::Array*, const engine::Rect&, const engine::Size&)
{
    NOT_BUILT_YET;
}

CycleLayer::~CycleLayer() = default;

void CycleLayer::refreshLayer(engine::Array*)
{
    NOT_BUILT_YET;
}

StoreData* CycleLayer::getDataWithId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CycleLayer::registerWithTouchDispatcher()
{
    NOT_BUILT_YET;
}

bool CycleLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CycleLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CycleLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CycleLayer::update(float)
{
    NOT_BUILT_YET;
}

void CycleLayer::visit()
{
    NOT_BUILT_YET;
}
