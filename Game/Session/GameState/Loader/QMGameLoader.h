#pragma once

#include "Framework/GameLoad/GameLoader.h"
#include "Library/Profiling/CPerfMeter.h"

#include <memory>

namespace Zentik
{
class CWebRequestBase;
}

class QMPerfSpeedBI;

/// The ways into a farm that have a loader. Scripts know the numbers.
enum GameLoadType : int
{
    GameLoadTypeNormal = 0,
    GameLoadTypeLight = 1, ///< after a pause
    GameLoadTypeFishing = 2,
    GameLoadTypeNeighbor = 3,
    GameLoadTypeSecondFarm = 4,
    GameLoadTypeFCVisit = 5, ///< an entry of the farm contest
    GameLoadTypeThirdFarm = 6,
    GameLoadTypeLua = 7, ///< filled by scripts
    GameLoadTypeEMartStrangerVisit = 8
};

/// Runs the ordered load steps of one way into a farm, measures them, and hands their errors to the error handler.
class QMGameLoader : public Zentik::GameLoader
{
public:
    // Each with its steps, and not started yet. The caller owns it.

    static QMGameLoader* createNormalLoader(Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createLightLoader(Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createFishingLoader(Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createNeighborLoader(const char* uid, Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createFCVisitLoader(const char* visitId, int cid, bool rankVisit,
                                             Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createEMartStrangerVisitLoader(const char* strangerUid, Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createSecondFarmLoader(Zentik::GameLoaderDelegate* delegate);
    static QMGameLoader* createThirdFarmLoader(Zentik::GameLoaderDelegate* delegate);
    /// Without steps: the scripts add theirs.
    static QMGameLoader* createGameLoader(Zentik::GameLoaderDelegate* delegate);

    QMGameLoader(GameLoadType type, Zentik::GameLoaderDelegate* delegate);
    ~QMGameLoader() override;
    QMGameLoader(const QMGameLoader&) = delete;
    QMGameLoader& operator=(const QMGameLoader&) = delete;

    GameLoadType getType() const { return m_type; }

    void start() override;
    /// What was measured so far is not reported.
    void onPause() override;
    void addLoadStep(Zentik::IGameLoadStep* step) override;
    void insertStep(Zentik::IGameLoadStep* step, int index) override;
    void update() override;
    void onStepCompleted(Zentik::CError* error, Zentik::IGameLoadStep* step) override;
    virtual void restartCurrentStep();

protected:
    using Zentik::GameLoader::update;

private:
    void addVisit(Zentik::IGameLoadStep* dataStep);
    /// These follow once the farm's data has come.
    void addStepsOfLightLoad(Zentik::CWebRequestBase* answer);
    void addStepsOfSecondFarm(Zentik::CWebRequestBase* answer);
    void recordStep();

    GameLoadType m_type;
    Zentik::CPerfMeter m_meter;
    std::unique_ptr<QMPerfSpeedBI> m_recorder; ///< only for some types
};
