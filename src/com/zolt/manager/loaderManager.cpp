/*
 * Shares five loaders among all requests for pictures. loadSwf joins a request to the job of the
 * same address or queues a new one, startNext hands waiting jobs to idle loaders, and answer ends
 * a job, starts the next and serves the widgets. Jobs are found again by address or loader, not by
 * a kept pointer, because the vector moves them as it grows and shrinks.
 */
#include "com/zolt/manager/loaderManager.h"

#include <algorithm>

#include "base/debugLog.h"
#include "com/zolt/frame.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "globals/platformParam.h"
#include "runtime/outside.h"

namespace {

LoadedFile known(const std::string& url) {
    if (const auto picture = Resources.loadCache.find(url); picture != Resources.loadCache.end())
        return {.picture = picture->second};
    if (const auto package = Resources.packages.find(url); package != Resources.packages.end())
        return {.package = package->second};
    return {};
}

}  // namespace

LoaderManager& LoaderManager::only() {
    static LoaderManager manager;
    return manager;
}

void LoaderManager::clear() {
    LoaderManager& all = only();
    for (auto& loader : all._loaders) loader.stop();
    all._jobs.clear();
    all._answers.end();
}

void LoaderManager::loadSwf(const std::string& url, int resourceMode, Request request) {
    if (url.empty()) return;
    LoaderManager& all = only();
    const auto under = std::ranges::find(all._jobs, url, &Job::url);
    // A request that joins a job gets the resource mode of the first one; its own is ignored.
    if (under != all._jobs.end()) return under->requests.push_back(std::move(request));
    all._jobs.push_back({url, resourceMode, {std::move(request)}});
    all.startNext();
}

void LoaderManager::startNext() {
    for (Job& job : _jobs) {  // what others brought in meanwhile needs no loader
        const LoadedFile content = job.loader || job.answered ? LoadedFile{} : known(job.url);
        if (!content) continue;
        // Keeps later passes from posting a second answer, and the search below from giving the
        // job a loader.
        job.answered = true;
        // Posted rather than called at once, because answer erases from the list that this loop is
        // walking.
        fromOutside(_answers.token(), [this, url = job.url, content] { answer(url, content); });
    }
    for (auto& loader : _loaders) {
        if (!loader.isIdlesse()) continue;
        const auto job = std::ranges::find_if(_jobs, [](const Job& job) { return !job.loader && !job.answered; });
        // No job is waiting, so the remaining loaders need no look.
        if (job == _jobs.end()) return;
        job->loader = &loader;
        loader.load({.url = job->url,
                     .resourceMode = job->resourceMode,
                     .complete = [this, url = job->url](const LoadedFile& content) { answer(url, content); },
                     .progress =
                         [this, url = job->url](double loaded, double total) {
                             const auto job = std::ranges::find(_jobs, url, &Job::url);
                             if (job == _jobs.end()) return;
                             // Works on a copy, as a callback may ask for the same address and so
                             // lengthen the job's own list.
                             for (const auto& request : std::vector(job->requests))
                                 if (request.progressCallback) request.progressCallback(loaded, total);
                         }});
        giveUpLate(loader);
    }
}

void LoaderManager::answer(const std::string& url, const LoadedFile& content) {
    const auto job = std::ranges::find(_jobs, url, &Job::url);
    // An answer for a job that has already ended or been cleared is ignored.
    if (job == _jobs.end()) return;
    const auto requests = std::move(job->requests);
    if (!content) debugLog("no file: " + url);
    // The job goes before any widget hears of it: a callback may call loadSwf again, which changes
    // the list and must not join a finished job.
    _jobs.erase(job);
    startNext();
    for (const auto& request : requests) {
        const Ref<SWFLoader> target = request.target.lock();
        if (!target) continue;
        if (!content) {
            target->notFound(url);
            if (request.errorCallback) request.errorCallback();
            continue;
        }
        if (content.picture)
            target->resetContent(make<Bitmap>(content.picture), url);
        else
            target->resetContent(content.package->root(), url);
    }
}

// The web may never answer; storage always does.
void LoaderManager::giveUpLate(GameLoader& loader) {
    if (PlatformParam.device != PlatformParamState::D_WEB) return;
    // Holding the loader by reference is sound because it sits in the array of the one static
    // manager.
    after(_answers, loader.timeout + 1, [this, &loader] {
        const auto job = std::ranges::find(_jobs, &loader, &Job::loader);
        if (job == _jobs.end() || !loader.isTimeout()) return;  // it came, and the loader may have its next one
        loader.stop();
        // Passes a copy of the address, since answer erases the job that owns it and still uses
        // the text afterwards.
        answer(std::string(job->url), {});
    });
}
