/*
 * Builds the queue of load steps for each way into a farm and drives it from one step to the next.
 * Each step gets the loader as its delegate and reports to onStepCompleted(), which either hands
 * an error on and leaves the queue where it is, or calls update(). There the progress is announced
 * and the time of the finished step is taken before the base class carries on. The light load and
 * the second farm begin with a short queue, and the rest is added once their data step has its
 * answer. Types with a recorder send their step times when the loader is destroyed.
 */
#include "Game/Session/GameState/Loader/QMGameLoader.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Island/GameLoadStepGetDataForSecondFarm.h"
#include "Game/Farm/Island/GameLoadStepParseSecondFram.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/FishingLoadStepGetData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/SharedNews/GameLoadStepGetReceiverFeedReward.h"
#include "Game/Players/Visit/GameLoadStepLoadEMartStrangerVisit.h"
#include "Game/Players/Visit/GameLoadStepLoadFCVisit.h"
#include "Game/Players/Visit/GameLoadStepLoadNeighbor.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepCopyBuiltInResources.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepDownloadResources.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepDownloadSettingsAndLuaScripts.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetAccountData.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetConfigInOne.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetResourcesVersionInfo.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetUserData.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepGetVersionInfo.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepLightLoad.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepLoadMap.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepLogin.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepParseUserData.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepSceneLoaded.h"
#include "Game/Session/GameState/LoadStep/GameLoadWaitPostReturn.h"
#include "Game/Session/GameState/Loader/QMPerfSpeedBI.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/CNameValueCollection.h"

namespace
{
// Puts the loader's category on each message, so callers give only the severity, the format and
// its arguments.
template <class... A> void log(Zentik::LogSeverity severity, const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(severity, LogCategory::GameLoader, format, arguments...);
}

// Null means that this type's times are not reported, so the recorder has to be tested before each
// use. The text becomes the category of the report. "loading_visit" is also compared in
// QMPerfSpeedBI::logPerf2BI(), which then adds details of the neighbour, so both places have to
// change together.
std::unique_ptr<QMPerfSpeedBI> makeRecorder(GameLoadType type)
{
    switch (type)
    {
    case GameLoadTypeNormal:
        return std::make_unique<QMPerfSpeedBI>("loading_login");
    case GameLoadTypeLight:
        return std::make_unique<QMPerfSpeedBI>("loading_light");
    case GameLoadTypeNeighbor:
        return std::make_unique<QMPerfSpeedBI>("loading_visit");
    default:
        return nullptr;
    }
}

/// The new catalogue has to be fetched before anything else that stands on it.
bool isCatalogueOld()
{
    return getApp()->getConfigurationManager()->get("config_in_one")->isNeedUpdate();
}

/// A step of the first load is done.
class FinishedStep : public Zentik::IEvent
{
public:
    FinishedStep(int step, const Zentik::CPerfMeter& meter)
        : m_name("loading: finished step " + std::to_string(step)), m_step(step), m_meter(meter)
    {
    }
    // The text belongs to the event and is gone with it.
    const char* getName() override { return m_name.c_str(); }
    void writeUserInfo(Zentik::CNameValueCollection* details) override
    {
        details->addInt32("step", m_step);
        details->addInt32("delta_mem_byte", m_meter.getDeltaByte());
        details->addInt32("delta_time_ms", static_cast<int>(m_meter.getDeltaMS()));
    }

private:
    std::string m_name;
    int m_step;
    // Only referred to: the values are read when the event is written, so the meter has to stay
    // alive and stopped until then.
    const Zentik::CPerfMeter& m_meter;
};
}

QMGameLoader::QMGameLoader(GameLoadType type, Zentik::GameLoaderDelegate* delegate)
    : GameLoader(delegate), m_type(type), m_recorder(makeRecorder(type))
{
    log(Zentik::LogInfo, "A loader of type %d begins", type);
}

// The report goes out here, so it covers whatever was recorded over the loader's whole life, even
// if the load never reached its last step. After onPause() there is no recorder left and nothing
// is sent.
QMGameLoader::~QMGameLoader()
{
    log(Zentik::LogInfo, "A loader of type %d ends", m_type);
    if (m_recorder)
        m_recorder->logPerf2BI();
}

// The whole queue is settled here, unlike that of the light load, whose later steps wait for an
// answer.
QMGameLoader* QMGameLoader::createNormalLoader(Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeNormal, delegate);
    loader->addLoadStep(new GameLoadWaitPostReturn(SceneTypeDefault));
    loader->addLoadStep(new GameLoadStepCheckVersion);
    loader->addLoadStep(new GameLoadStepGetVersionInfo);
    loader->addLoadStep(new GameLoadStepGetResourcesVersionInfo(true));
    loader->addLoadStep(new GameLoadStepGetConfigInOne);
    loader->addLoadStep(new GameLoadStepCopyBuiltInResources);
    loader->addLoadStep(new GameLoadStepDownloadSettingsAndLuaScripts(LoadStepMode_Normal));
    CAccountManager* const accounts = controllers()->getAccountManager();
    // The wish for a login layer is used up when the loader is built, not when the step runs.
    if (accounts->willShowLoginLayer())
    {
        loader->addLoadStep(new GameLoadStepLogin);
        accounts->setShowLoginLayer(false);
    }
    loader->addLoadStep(new GameLoadStepGetAccountData);
    loader->addLoadStep(new GameLoadStepGetUserData);
    loader->addLoadStep(new GameLoadStepDownloadResources(LoadStepMode_Normal));
    loader->addLoadStep(new GameLoadStepGetReceiverFeedReward);
    loader->addLoadStep(new GameLoadStepLoadMap);
    return loader;
}

// Queues only the steps up to the data request. addStepsOfLightLoad() adds the others when that
// step has completed, since the parse step needs its request and the state of the catalogue is
// looked at only then.
QMGameLoader* QMGameLoader::createLightLoader(Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeLight, delegate);
    loader->addLoadStep(new GameLoadWaitPostReturn(SceneTypeDefault));
    loader->addLoadStep(new GameLoadStepCheckVersion);
    loader->addLoadStep(new GameLoadStepLightLoad);
    return loader;
}

// Ends with the resources: this queue has no map step, and the type has no recorder.
QMGameLoader* QMGameLoader::createFishingLoader(Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeFishing, delegate);
    loader->addLoadStep(new FishingLoadStepGetData);
    loader->addLoadStep(new GameLoadStepDownloadResources(LoadStepMode_Fishing));
    return loader;
}

QMGameLoader* QMGameLoader::createNeighborLoader(const char* uid, Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeNeighbor, delegate);
    // The scene type is read while the loader is built, so the neighbour controller must know it
    // by then.
    loader->addLoadStep(new GameLoadWaitPostReturn(controllers()->getNeighborController()->getNeighborLoadingScence()));
    loader->addVisit(new GameLoadStepLoadNeighbor(uid ? uid : ""));
    return loader;
}

// Unlike a neighbour's queue, this one has no waiting step in front: the data step is the first to
// run. A null id becomes an empty text.
QMGameLoader* QMGameLoader::createFCVisitLoader(const char* visitId, int cid, bool rankVisit,
                                                Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeFCVisit, delegate);
    loader->addVisit(new GameLoadStepLoadFCVisit(visitId ? visitId : "", cid, rankVisit));
    return loader;
}

QMGameLoader* QMGameLoader::createEMartStrangerVisitLoader(const char* strangerUid,
                                                           Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeEMartStrangerVisit, delegate);
    loader->addVisit(new GameLoadStepLoadEMartStrangerVisit(strangerUid ? strangerUid : ""));
    return loader;
}

// The data step is the last one queued here. addStepsOfSecondFarm() adds the rest when it has
// completed.
QMGameLoader* QMGameLoader::createSecondFarmLoader(Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeSecondFarm, delegate);
    loader->addLoadStep(new GameLoadWaitPostReturn(SceneTypeSecondFarm));
    loader->addLoadStep(new GameLoadStepGetDataForSecondFarm);
    return loader;
}

QMGameLoader* QMGameLoader::createThirdFarmLoader(Zentik::GameLoaderDelegate* delegate)
{
    auto* const loader = new QMGameLoader(GameLoadTypeThirdFarm, delegate);
    loader->addLoadStep(new GameLoadStepLoadMap);
    return loader;
}

// This type has no recorder and no special case in onStepCompleted(), so a step that ends without
// an error simply leads to update().
QMGameLoader* QMGameLoader::createGameLoader(Zentik::GameLoaderDelegate* delegate)
{
    return new QMGameLoader(GameLoadTypeLua, delegate);
}

/// Somebody else's farm: its data, what it needs, its map.
void QMGameLoader::addVisit(Zentik::IGameLoadStep* dataStep)
{
    addLoadStep(dataStep);
    addLoadStep(new GameLoadStepDownloadResources(LoadStepMode_Visit));
    addLoadStep(new GameLoadStepLoadMap);
}

void QMGameLoader::start()
{
    getApp()->getEventCenter()->sigLoaderProgress(m_queue.currStep(), m_queue.stepCount());
    // The meter has to run before the base class starts, because a step that completes at once
    // would reach update(), which stops it.
    m_meter.start();
    GameLoader::start();
}

// Without the recorder, recordStep() and the destructor skip their work, so the length of the
// pause can't get into the reported times. It is not made again, so steps that finish after the
// pause go unrecorded too.
void QMGameLoader::onPause()
{
    m_recorder.reset();
}

void QMGameLoader::addLoadStep(Zentik::IGameLoadStep* step)
{
    if (!step)
        return;
    // Set before the step is queued: through the delegate its completion reaches
    // onStepCompleted(), and with it the next step. A null step is ignored.
    step->setDelegate(this);
    GameLoader::addLoadStep(step);
}

void QMGameLoader::insertStep(Zentik::IGameLoadStep* step, int index)
{
    if (!step)
        return;
    step->setDelegate(this);
    GameLoader::insertStep(step, index);
}

void QMGameLoader::update()
{
    const Zentik::CPerfEnterExit scope("GameLoader::update");
    // Read before the base class carries on, so that progress, event and record all speak of the
    // step that has just finished.
    const int step = m_queue.currStep();
    getApp()->getEventCenter()->sigLoaderProgress(step, m_queue.stepCount());
    m_meter.stop();
    if (m_type == GameLoadTypeNormal)
    {
        FinishedStep event(step, m_meter);
        getApp()->getTrackingService()->fire(&event, 1);
    }
    // Needs the stopped meter and the finished step still as the current one, so it stands between
    // stop() and the base class's update().
    recordStep();
    // Started before the base class carries on, so that work done in that call already counts for
    // the next step.
    m_meter.start();
    GameLoader::update();
}

void QMGameLoader::recordStep()
{
    Zentik::IGameLoadStep* const step = getCurrentStep();
    if (!m_recorder || !step)
        return;
    engine::Dictionary* const record = engine::Dictionary::create();
    // Kept as texts, because QMPerfSpeedBI reads "dt" back from a string: 12.5 ms is stored as
    // "12.500000".
    const std::pair<const char*, double> times[] = {
        {"dt", m_meter.getDeltaMS()}, {"startTime", m_meter.getStartTime()}, {"stopTime", m_meter.getStopTime()}};
    for (const auto& [name, time] : times)
        record->setObject(engine::String::createWithFormat("%lf", time), name);
    // Steps with the same name share one record, in which their durations add up.
    m_recorder->addRecord(g_GetLoadStepName(step->getType()), record);
}

void QMGameLoader::onStepCompleted(Zentik::CError* error, Zentik::IGameLoadStep* step)
{
    // A request from before a restart, or from before a log-in, may still be answered.
    if (step && step != getCurrentStep())
        return;

    // A completion without a step is accepted as well. It is logged as type -1 and, without an
    // error, moves the queue on like the others.
    const int type = step ? step->getType() : -1;
    // An error object with code 0 counts as success.
    if (error && error->getErrorCode())
    {
        log(Zentik::LogError, "onStepCompleted with step = %d, error code = %d, loader type = %d", type,
            error->getErrorCode(), m_type);
        // The entry marks the error as one of loading before the handler sees it. As update() is
        // not reached, the queue stays at the failed step, and restartCurrentStep() can run it
        // again.
        error->addEntry("sub_category", "loading");
        getApp()->getErrorHandler()->onError(error);
        return;
    }

    log(Zentik::LogInfo, "onStepCompleted with step = %d, loader type = %d", type, m_type);
    // The steps that depend on an answer must be queued before update() below, or the load would
    // find nothing after the data step. The casts rely on the type number naming the step's class.
    if (m_type == GameLoadTypeLight && type == LOADSTEP_LightLoad)
        addStepsOfLightLoad(static_cast<GameLoadStepLightLoad*>(step)->getRequest());
    else if (m_type == GameLoadTypeSecondFarm && type == LOADSTEP_LoadSecondFarm)
        addStepsOfSecondFarm(static_cast<GameLoadStepGetDataForSecondFarm*>(step)->getRequest());
    else if (m_type == GameLoadTypeNormal && type == LOADSTEP_GetUserData)
        controllers()->getNoticeCenter()->showLoadingNoticeBoardIfNeeded();
    update();
}

void QMGameLoader::addStepsOfLightLoad(Zentik::CWebRequestBase* answer)
{
    // They are there already when the load begins again, with the old answer.
    m_queue.dropRest();
    {
        // The block keeps this object only while the shop is filled and the steps are built. It is
        // gone before the notice board is shown.
        const CUseLoadingSceneAsWorkingScene scene;
        controllers()->getShopController()->fillShopData(currentScene());
        // Asked once, because two choices have to agree: an old catalogue adds the step that
        // fetches it and makes the resource download a normal one, while a current one leaves out
        // the step and downloads in light mode.
        const bool isOld = isCatalogueOld();
        if (isOld)
            addLoadStep(new GameLoadStepGetConfigInOne);
        addLoadStep(new GameLoadStepGetResourcesVersionInfo(false));
        addLoadStep(new GameLoadStepDownloadSettingsAndLuaScripts(LoadStepMode_Light));
        addLoadStep(new GameLoadStepParseUserData(answer));
        addLoadStep(new GameLoadStepGetReceiverFeedReward);
        addLoadStep(new GameLoadStepDownloadResources(isOld ? LoadStepMode_Normal : LoadStepMode_Light));
        addLoadStep(new GameLoadStepLoadMap);
        addLoadStep(new GameLoadStepSceneLoaded);
    }
    if (!getApp()->getIsLightLoadByResume())
        return;
    // Cleared before the board is shown, so a repeated load doesn't bring it up again for the same
    // resume.
    getApp()->setIsLightLoadByResume(false);
    controllers()->getNoticeCenter()->showLoadingNoticeBoardIfNeeded();
}

void QMGameLoader::addStepsOfSecondFarm(Zentik::CWebRequestBase* answer)
{
    // A repeated data step comes through here again, and without this its following steps would be
    // queued twice.
    m_queue.dropRest();
    const CUseLoadingSceneAsWorkingScene scene;
    // A new configuration waits for the first farm: only that brings how far its achievements are.
    addLoadStep(new GameLoadStepGetResourcesVersionInfo(false));
    addLoadStep(new GameLoadStepDownloadSettingsAndLuaScripts(LoadStepMode_SecondFarm));
    addLoadStep(new GameLoadStepParseSecondFram(answer));
    addLoadStep(new GameLoadStepDownloadResources(LoadStepMode_SecondFarm));
    addLoadStep(new GameLoadStepLoadMap);
    addLoadStep(new GameLoadStepSceneLoaded);
}

// Runs the same step again without touching the queue or the meter, so the time of the failed
// attempt counts towards the step. Does nothing if no step is current.
void QMGameLoader::restartCurrentStep()
{
    if (Zentik::IGameLoadStep* const step = getCurrentStep())
        step->execute();
}
