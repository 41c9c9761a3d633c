import { type ReactNode, Suspense, useLayoutEffect } from "react";
import { useStore } from "zustand";
import { lazyPart } from "../../core/lazyPart";
import { CommunityToasts } from "../CommunityToasts";
import { useVisitState } from "../visitState";
import { createPostPage, PostPageContext, type PostPageRules } from "./postPageStore";

const PostDialogs = lazyPart(() => import("../dialogs/PostDialogs"));
const Lightbox = lazyPart(() => import("./Lightbox"));

interface PostPageProps {
  rules: PostPageRules;
  children: ReactNode;
}

/** Around everything on a page that shows posts. It brings their dialogs, pictures and toasts. */
export function PostPage({ rules, children }: PostPageProps) {
  const page = useVisitState("posts", () => createPostPage(rules));
  const hasDialog = useStore(page, ({ dialog }) => dialog !== null);
  const pictures = useStore(page, (state) => state.pictures);

  // A page that is found again, or whose first attempt waited for code, has new ones.
  useLayoutEffect(() => page.setState({ rules }), [page, rules]);

  useLayoutEffect(() => () => page.setState({ isDialogOpen: false, pictures: null }), [page]);

  return (
    <PostPageContext value={page}>
      {children}
      <Suspense>{hasDialog && <PostDialogs />}</Suspense>
      <Suspense>
        {pictures && (
          <Lightbox
            images={pictures.addresses}
            initialIndex={pictures.index}
            onClose={() => page.setState({ pictures: null })}
          />
        )}
      </Suspense>
      <CommunityToasts />
    </PostPageContext>
  );
}
