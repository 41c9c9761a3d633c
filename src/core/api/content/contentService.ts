import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import type {
  ContentPost,
  ContentPostPage,
  ContentPostType,
  InstrumentCategory,
  LatestContent,
} from "./types";

interface PostsQuery {
  page?: number;
  size?: number;
  category?: InstrumentCategory;
  instrument?: string;
}

/** Market news, analysis and trading tips. They come in the language that every request names. */
export class ContentService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getLatestPosts() {
    return this.http.get<LatestContent>("content/latest");
  }

  getPostsByType(type: ContentPostType, { page, size, category, instrument }: PostsQuery = {}) {
    const query = { page, size, category, instrument: instrument || undefined };
    return this.http.get<ContentPostPage>(createQueryLink(`content/posts/${type}`, query));
  }

  getPostById(type: ContentPostType, id: string | number) {
    return this.http.get<ContentPost>(`content/posts/${type}/${encodeURIComponent(id)}`);
  }
}

export const contentService = new ContentService();
